/*
 * Lets the user enter a route line by choosing a start city, an end city and an optional alias.
 * Both cities share one picker, and `selectedRouteEndpoint` records which of them it is filling.
 * On submit, the line is validated, combined with the stored version when editing, and sent. The
 * list of lines is then opened and told to refresh.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, pushPage, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { createSuccessReply, requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, BottomSubmitBar, FormInput, FormSelect, QVHeader, showFailure, useFormRecord } from '@/common';

import {
  createRoadLine,
  formatCity,
  type RouteEndpoint,
  routeEndpointFieldGroups,
  validateCities,
  withCity,
} from './roadLine';

/** The form for adding or editing a route line between two cities. */
export function AddOrEditLine({ route }: ScreenProps<'AddOrEditLine'>) {
  const isEditing = route.params.type === 'edit';
  // An edit without an `item` falls back to a blank line, as does adding.
  const [line, setLine, , rebase] = useFormRecord(() => (isEditing && route.params.item) || createRoadLine());
  // Undefined means that the picker is closed, so visibility and target can't disagree.
  const [selectedRouteEndpoint, setSelectedRouteEndpoint] = useState<RouteEndpoint>();

  async function submit() {
    const errorMessage = validateCities(line);
    if (errorMessage) return tip(errorMessage);
    // Editing starts from the line as it is stored now, so that `rebase` can combine the form with
    // changes made elsewhere in the meantime.
    const currentReply = isEditing
      ? await requireData(api.salesman.queryRoad({ id: line.id }))
      : createSuccessReply(line);
    if (!currentReply.success) return tip(currentReply.msg);
    // The groups keep the fields of one endpoint together, so a city's name and id don't come from
    // different versions.
    const mergedLine = rebase(currentReply.data, routeEndpointFieldGroups);
    const reply = await (isEditing ? api.salesman.updateRoad(mergedLine) : api.salesman.insertRoad(mergedLine));
    if (!reply.success) {
      const openLines = () => pushPage('LinaMain', {});
      // After a failed insert the line may exist anyway, so the user can open the list and check
      // before trying again.
      return isEditing ? tip(reply.msg) : showFailure(reply, openLines, tip, '路线可能已经添加');
    }
    tip(isEditing ? '修改成功' : '添加成功');
    goTo('LinaMain');
    sendDeviceEvent('refrashLineList', 3);
  }
  // Pressing a row only opens the picker for its endpoint; `withCity` writes the chosen city into
  // the line later.
  const renderEndpointRow = (label: string, routeEndpoint: RouteEndpoint) => (
    <FormSelect
      label={label}
      required
      selected={{ value: formatCity(line, routeEndpoint) }}
      onPress={() => setSelectedRouteEndpoint(routeEndpoint)}
      icon={{ picture: 'iconRightGray02' }}
      style={styles.row}
    />
  );

  // The picker's result is ignored when no endpoint is selected, because there would be no field
  // to write it to.
  return (
    <View style={styles.page}>
      <QVHeader title={route.params.type === 'add' ? '添加路线' : '修改路线'} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        {renderEndpointRow('起点', 'From')}
        {renderEndpointRow('终点', 'To')}
        <FormInput
          label="路线别名"
          value={line.name ?? ''}
          maxLength={30}
          onChange={(name) => setLine((previous) => ({ ...previous, name }))}
          style={styles.row}
        />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      <bizComponents.Address
        level={2}
        visible={selectedRouteEndpoint !== undefined}
        changeVisible={() => setSelectedRouteEndpoint(undefined)}
        getAdressData={({ list }) =>
          selectedRouteEndpoint && setLine((previous) => withCity(previous, selectedRouteEndpoint, list))
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  form: { flex: 1, paddingTop: px2dp(20), backgroundColor: Colors.fill4 },
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
});
