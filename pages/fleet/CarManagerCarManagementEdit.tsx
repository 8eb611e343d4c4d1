import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { messageBox, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { Loaded, mayHaveSucceeded, Text, useServerData } from '@/common';

import { question } from './operation';
import { BoundCard, BoundRow } from './parts/BoundCard';
import { ChooseSheet } from './parts/ChooseSheet';

type BoundDriver = { id: string; name?: string; mobile?: string };
type Binding = {
  id: string;
  carNo?: string;
  /** The group to which the tractor belongs. */
  name?: string;
  carNum?: string;
  carType?: string;
  trailerNo?: string;
  trailerFleetName?: string;
  drivers?: BoundDriver[] | null;
};
type FreeTrailer = { carNo: string };
type FreeDriver = { driverId: string; name?: string; mobile?: string };

/** Shows the trailer and the drivers assigned to a tractor, and lets the user change them. */
export function CarManagerCarManagementEdit({ route }: ScreenProps<'CarManagerCarManagementEdit'>) {
  const { id } = route.params.data;
  const answer = useServerData(() => api.supply.queryCarAndTrailerCarByCarNo<Binding | null>({ id }), id);
  const { data } = answer;
  const [sheet, setSheet] = useState<'trailer' | 'driver'>();
  const close = () => setSheet(undefined);
  if (!data?.carNo) {
    return (
      <View style={styles.page}>
        <Loaded result={answer}>{() => null}</Loaded>
      </View>
    );
  }
  const { carNo, trailerNo, drivers } = data;

  async function change(request: Promise<ServerReply>, done: string) {
    const reply = await request;
    tip(reply.success ? done : reply.msg);
    // Close the sheet if the change may have been made, so that it doesn't offer the same trailer or driver again. The
    // page shows the result.
    if (mayHaveSucceeded(reply)) close();
    if (reply.success) sendDeviceEvent('rCarlist');
  }
  const unbind = (what: string, whom: string, request: () => Promise<ServerReply>) =>
    messageBox({
      title: `解除${what}绑定`,
      text: question('确认解除车头 ', carNo, ` 与${what} `, whom, ' 的绑定关系吗？'),
      okText: '确定',
      cancelText: '取消',
      okFn: () => change(request(), '解绑成功'),
    });

  const unbindDriver = ({ id: driverId, name, mobile }: BoundDriver) =>
    unbind('司机', [name, mobile].join(''), () => api.supply.unBindingDriver({ id, driverId }));
  const bindTrailer = (trailer?: FreeTrailer) =>
    trailer?.carNo
      ? change(api.supply.updateBindDriverAndTrailer({ bindCarNo: carNo, carNo: trailer.carNo }), '绑定成功')
      : tip('请选择挂车');
  const bindDriver = (driver?: FreeDriver) =>
    driver?.driverId
      ? change(api.supply.setDriverCarManager({ driverId: driver.driverId, carId: id }), '绑定成功')
      : tip('请选择司机');

  return (
    <View style={styles.page}>
      <ScrollView>
        <BoundCard tag="车头">
          <BoundRow
            title={carNo}
            tag={data.name}
            fact={`编号:${data.carNum || '暂无'}${data.carType ? `(${data.carType})` : ''}`}
          />
        </BoundCard>
        {trailerNo ? (
          <BoundCard tag="挂车">
            <BoundRow
              title={trailerNo}
              fact={`分组:${data.trailerFleetName ?? ''}`}
              onUnbind={() => unbind('挂车', trailerNo, () => api.supply.unBindingTrailer({ id }))}
            />
          </BoundCard>
        ) : (
          <BoundCard tag="挂车" add={{ text: '+ 绑定挂车', onClick: () => setSheet('trailer') }}>
            <Text style={styles.none}>暂无挂车</Text>
          </BoundCard>
        )}
        <BoundCard tag="司机" add={{ text: '+ 绑定司机', onClick: () => setSheet('driver') }}>
          {drivers?.length ? (
            drivers.map((driver) => (
              <BoundRow
                key={driver.id}
                title={driver.name}
                fact={`电话:${driver.mobile ?? ''}`}
                onUnbind={() => unbindDriver(driver)}
              />
            ))
          ) : (
            <Text style={styles.none}>暂无司机</Text>
          )}
        </BoundCard>
      </ScrollView>
      <ChooseSheet<FreeTrailer>
        visible={sheet === 'trailer'}
        onClose={close}
        title="绑定挂车"
        placeholder="输入车牌号"
        list={lists.fleet.getNotBindTrailer}
        paramsOf={(search) => ({ carNo: search || null })}
        keyProps="carNo"
        textOf={(trailer) => trailer.carNo}
        onConfirm={bindTrailer}
      />
      <ChooseSheet<FreeDriver>
        visible={sheet === 'driver'}
        onClose={close}
        title="绑定司机"
        placeholder="输入司机姓名"
        list={lists.fleet.pageEntOrFleetDriver}
        paramsOf={(nameAndMobile) => ({ nameAndMobile })}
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
  none: { paddingVertical: px2dp(16), fontSize: px2dp(28), color: Colors.text3 },
});
