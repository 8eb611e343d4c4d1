/*
 * Runs the form for one sub-line of a route, for both adding and editing. The fields write to a
 * single record held by `useFormRecord`, and the region picker writes to the end of the route that
 * the user tapped. On submit the record is validated, an edited sub-line is merged into the copy
 * read from the platform at that moment, and the result is inserted or updated. After a successful
 * save an event makes the route details page reload.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, pushPage, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount } from '@/app/utils';
import type { Road } from '@/business/freight';
import { bizComponents, BottomSubmitBar, FormInput, FormSelect, QVHeader, showFailure, useFormRecord } from '@/common';

import {
  addressTextAt,
  regionAt,
  type RouteEndpoint,
  routeEndpointFieldGroups,
  validateSubline,
  withAddressText,
  withRegion,
} from './roadLine';

/** The form for adding or editing a sub-line (子路线): the part of a route line between two addresses. */
export function AddOrEditLineSub({ route: { params } }: ScreenProps<'AddOrEditLineSub'>) {
  const isNew = params.type === 'add';
  const [line, setLine, , rebase] = useFormRecord(() => params.detail);
  // Serves as both the open state of the region picker and its target. Undefined means closed,
  // while 'From' or 'To' decides which end receives the chosen region.
  const [selectedRouteEndpoint, setSelectedRouteEndpoint] = useState<RouteEndpoint>();
  // Merges into the previous state and not into `line` from this render, so two quick edits of
  // different fields both survive.
  const change = (fields: Road) => setLine((previous) => ({ ...previous, ...fields }));

  async function submit() {
    const errorMessage = validateSubline(line);
    if (errorMessage) return tip(errorMessage);
    let mergedLine = line;
    // A sub-line is read through its parent: the query uses `pid`, and the sub-line is then found
    // by id in `sonRoadLine`.
    if (!isNew) {
      const currentReply = await requireData(api.salesman.queryRoad({ id: line.pid }));
      if (!currentReply.success) return tip(currentReply.msg);
      const platformLine = currentReply.data.sonRoadLine?.find(({ id }) => id === line.id);
      // `pid` is put back because the form needs the parent's id here as the link to its route. If
      // the parent no longer lists this sub-line, `mergedLine` stays as the user's own record and
      // the update is still sent.
      if (platformLine) mergedLine = rebase({ ...platformLine, pid: line.pid }, routeEndpointFieldGroups);
    }
    const reply = await (isNew ? api.salesman.insertRoad(mergedLine) : api.salesman.updateRoad(mergedLine));
    if (!reply.success) {
      // Gives the user a way to check the parent route after a failed insert, since the sub-line
      // may have been added all the same. A failed update shows only the message.
      const openParentLine = () => pushPage('LineDetail', { detail: { id: String(line.pid) } });
      return isNew ? showFailure(reply, openParentLine, tip, '子路线可能已经添加') : tip(reply.msg);
    }
    tip(isNew ? '添加成功' : '修改成功');
    sendDeviceEvent('refrashLineDetail');
    goBack();
  }
  // This is called as a plain function and not rendered as a component. A component defined here
  // would be a new type on every render, so its input would remount and lose focus at each key
  // press. Whether the region row appears depends on `params.detail`, so the row can't come or go
  // while the user types.
  const renderPlaceFields = (name: string, routeEndpoint: RouteEndpoint) => (
    <>
      {/* If a stored address has no separate region, the form cannot know where the street begins, so it shows no
          region field. */}
      {isNew || regionAt(params.detail, routeEndpoint) ? (
        <FormSelect
          label={`${name}省市区`}
          selected={{ value: regionAt(line, routeEndpoint) }}
          onPress={() => setSelectedRouteEndpoint(routeEndpoint)}
          style={styles.row}
        />
      ) : null}
      <FormInput
        label={`${name}地址`}
        required
        value={addressTextAt(line, routeEndpoint)}
        onChange={(text) => setLine((previous) => withAddressText(previous, routeEndpoint, text))}
        style={styles.row}
      />
    </>
  );

  // With `handled`, a tap on a button or select row works at once while the keyboard is open. The
  // numeric fields show a missing value as blank, but 0 as "0".
  return (
    <View style={styles.page}>
      <QVHeader title={isNew ? '添加子路线' : '修改子路线'} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        <FormInput
          label="路线名"
          required
          value={line.name ?? ''}
          maxLength={30}
          onChange={(name) => change({ name })}
          style={styles.row}
        />
        <FormInput
          label="所属方向"
          value={line.directionName ?? ''}
          onChange={(directionName) => change({ directionName })}
          style={styles.row}
        />
        {renderPlaceFields('起点', 'From')}
        {renderPlaceFields('终点', 'To')}
        <FormInput
          label="标准里程(km)"
          labelWidth={styles.label}
          keyboardType="decimal-pad"
          value={String(line.mileage ?? '')}
          onChange={(text) => change({ mileage: cleanAmount(text) })}
          style={styles.row}
        />
        <FormInput
          label="标准油耗(L/百公里)"
          labelWidth={styles.label}
          keyboardType="decimal-pad"
          value={String(line.oilConsumption ?? '')}
          onChange={(text) => change({ oilConsumption: cleanAmount(text) })}
          style={styles.row}
        />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      <bizComponents.Address
        visible={selectedRouteEndpoint !== undefined}
        changeVisible={() => setSelectedRouteEndpoint(undefined)}
        getAdressData={({ list }) =>
          selectedRouteEndpoint && setLine((previous) => withRegion(previous, selectedRouteEndpoint, list))
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  form: { flex: 1, paddingTop: px2dp(20), backgroundColor: Colors.fill4 },
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  label: { width: px2dp(290) },
});
