import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, pushPage, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { requireData, successReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, BottomSubmitBar, FormInput, FormSelect, QVHeader, showFailure, useFormRecord } from '@/common';

import { type End, ends, endText, missingEnd, newRoadLine, type RoadLine, withEnd } from './roadLine';

/** The form for adding or editing a route line between two cities. */
export function AddOrEditLine({ route }: ScreenProps<'AddOrEditLine'>) {
  const isEdited = route.params.type === 'edit';
  const [line, setLine, , rebase] = useFormRecord(() => (isEdited && route.params.item) || newRoadLine());
  const [picking, setPicking] = useState<End>();

  async function submit() {
    const missing = missingEnd(line);
    if (missing) return tip(missing);
    const present = isEdited
      ? await requireData(api.salesman.queryRoad<RoadLine>({ id: line.id }))
      : successReply(line);
    if (!present.success) return tip(present.msg);
    const whole = rebase(present.data, ends);
    const reply = await (isEdited ? api.salesman.updateRoad(whole) : api.salesman.insertRoad(whole));
    if (!reply.success) {
      const seeLines = () => pushPage('LinaMain', {});
      return isEdited ? tip(reply.msg) : showFailure(reply, seeLines, tip, '路线可能已经添加');
    }
    tip(isEdited ? '修改成功' : '添加成功');
    goTo('LinaMain');
    sendDeviceEvent('refrashLineList', 3);
  }
  const endRow = (label: string, end: End) => (
    <FormSelect
      label={label}
      required
      selected={{ value: endText(line, end) }}
      onPress={() => setPicking(end)}
      icon={{ picture: 'iconRightGray02' }}
      style={styles.row}
    />
  );

  return (
    <View style={styles.page}>
      <QVHeader title={route.params.type === 'add' ? '添加路线' : '修改路线'} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        {endRow('起点', 'From')}
        {endRow('终点', 'To')}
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
        visible={picking !== undefined}
        changeVisible={() => setPicking(undefined)}
        getAdressData={({ list }) => picking && setLine((previous) => withEnd(previous, picking, list))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  form: { flex: 1, paddingTop: px2dp(20), backgroundColor: Colors.fill4 },
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
});
