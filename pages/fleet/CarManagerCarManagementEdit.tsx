/*
 * Loads a tractor by its id and draws it with its trailer and drivers as cards, each with the
 * actions that fit its state. Bindings are removed through a confirmation dialog and added through
 * one of two search sheets. All four kinds of change end in finishChange, which reports the reply,
 * closes the sheet and tells the vehicle list. Handlers are created only after the data has a
 * plate, so they can rely on it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { type ScreenProps, sendDeviceEvent, showMessageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { Loaded, mayHaveSucceeded, showResult, Text, useServerData } from '@/common';

import type { AvailableTrailer, BoundDriver } from './apiTypes';
import type { FleetDriver } from './fleet';
import { renderQuestion } from './operation';
import { BindingCard, BindingRow } from './parts/BindingCard';
import { SearchSheet } from './parts/SearchSheet';

/** Shows the trailer and the drivers assigned to a tractor, and lets the user change them. */
export function CarManagerCarManagementEdit({ route }: ScreenProps<'CarManagerCarManagementEdit'>) {
  // This is the tractor's id. It's used for the query and for every request below except the
  // binding of a trailer, which works with plates.
  const { id } = route.params.data;
  const result = useServerData(api.supply.queryCarAndTrailerCarByCarNo, { id });
  const { data } = result;
  // One state for both sheets means that they can't be open together. Undefined means that neither
  // is.
  const [sheet, setSheet] = useState<'trailer' | 'driver'>();
  const close = () => setSheet(undefined);
  // Covers loading, failure and a reply without a plate. Loaded gets a child that draws nothing,
  // so it only contributes its own display of the result. Hooks must stay above this return,
  // because React needs the same hooks on every render.
  if (!data?.carNo) {
    return (
      <View style={styles.page}>
        <Loaded result={result}>{() => null}</Loaded>
      </View>
    );
  }
  const { carNo, trailerNo, drivers } = data;

  // Takes a promise, so the request has already started when this runs. Callers that need a
  // confirmation first must delay the call itself.
  async function finishChange(request: Promise<ServerReply>, successMessage: string) {
    const reply = await request;
    showResult(reply, successMessage);
    // Close the sheet if the change may have been made, so that it doesn't offer the same trailer or driver again. The
    // page shows the result.
    if (mayHaveSucceeded(reply)) close();
    // Stricter than the condition for closing the sheet: an uncertain outcome can close it, but
    // only a confirmed success makes CarManagerCarManagement start its list again.
    if (reply.success) sendDeviceEvent('rCarlist');
  }
  // Takes a function where finishChange takes a promise. If a promise were passed here, the
  // binding would be removed before the user had answered.
  const confirmUnbind = (kindName: string, itemName: string, sendRequest: () => Promise<ServerReply>) =>
    showMessageBox({
      title: `解除${kindName}绑定`,
      text: renderQuestion('确认解除车头 ', carNo, ` 与${kindName} `, itemName, ' 的绑定关系吗？'),
      okText: '确定',
      cancelText: '取消',
      // The request is created at this point, after the user has pressed the confirming button.
      okFn: () => finishChange(sendRequest(), '解绑成功'),
    });

  // The driver's id is renamed so that it doesn't hide the tractor's id, as the request needs
  // both. Joining an array leaves out a missing value: a name "Li" without a mobile gives "Li",
  // where a template string would add "undefined".
  const confirmUnbindDriver = ({ id: driverId, name, mobile }: BoundDriver) =>
    confirmUnbind('司机', [name, mobile].join(''), () => api.supply.unBindingDriver({ id, driverId }));
  // The two plates are easy to swap: bindCarNo is the tractor's and carNo is the trailer's.
  // Confirming without a choice only shows a hint and leaves the sheet open.
  const bindTrailer = (trailer?: AvailableTrailer) =>
    trailer?.carNo
      ? finishChange(api.supply.updateBindDriverAndTrailer({ bindCarNo: carNo, carNo: trailer.carNo }), '绑定成功')
      : tip('请选择挂车');
  // Unlike trailers, drivers are bound by id, so a row without a driverId counts as no choice.
  const bindDriver = (driver?: FleetDriver) =>
    driver?.driverId
      ? finishChange(api.supply.setDriverCarManager({ driverId: driver.driverId, carId: id }), '绑定成功')
      : tip('请选择司机');

  return (
    <View style={styles.page}>
      <ScrollView>
        <BindingCard tag="车头">
          <BindingRow
            title={carNo}
            groupName={data.name}
            description={`编号:${data.carNum || '暂无'}${data.carType ? `(${data.carType})` : ''}`}
          />
        </BindingCard>
        {trailerNo ? (
          <BindingCard tag="挂车">
            <BindingRow
              title={trailerNo}
              description={`分组:${data.trailerFleetName ?? ''}`}
              onUnbind={() => confirmUnbind('挂车', trailerNo, () => api.supply.unBindingTrailer({ id }))}
            />
          </BindingCard>
        ) : (
          <BindingCard tag="挂车" addButton={{ text: '+ 绑定挂车', onClick: () => setSheet('trailer') }}>
            <Text style={styles.emptyText}>暂无挂车</Text>
          </BindingCard>
        )}
        <BindingCard tag="司机" addButton={{ text: '+ 绑定司机', onClick: () => setSheet('driver') }}>
          {drivers?.length ? (
            drivers.map((driver) => (
              <BindingRow
                key={driver.id}
                title={driver.name}
                description={`电话:${driver.mobile ?? ''}`}
                onUnbind={() => confirmUnbindDriver(driver)}
              />
            ))
          ) : (
            <Text style={styles.emptyText}>暂无司机</Text>
          )}
        </BindingCard>
      </ScrollView>
      <SearchSheet
        visible={sheet === 'trailer'}
        onClose={close}
        title="绑定挂车"
        placeholder="输入车牌号"
        list={lists.fleet.getNotBindTrailer}
        toParams={(search) => ({ carNo: search || null })}
        keyProps="carNo"
        textOf={(trailer) => trailer.carNo}
        onConfirm={bindTrailer}
      />
      <SearchSheet
        visible={sheet === 'driver'}
        onClose={close}
        title="绑定司机"
        placeholder="输入司机姓名"
        list={lists.fleet.pageEntOrFleetDriver}
        toParams={(nameAndMobile) => ({ nameAndMobile })}
        keyProps="driverId"
        textOf={({ name = '' }) => name}
        noteOf={({ mobile = '' }) => `(${mobile})`}
        onConfirm={bindDriver}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  emptyText: { paddingVertical: px2dp(16), fontSize: px2dp(28), color: Colors.text3 },
});
