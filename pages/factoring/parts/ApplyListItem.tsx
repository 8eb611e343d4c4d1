import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button, Text, Touchable } from '@/common';

import type { ApplyRecord } from '../application';
import { operationFor, stateInk } from '../applyStates';

type ApplyListItemProps = { item: ApplyRecord; click: () => unknown; operationBtnClick: () => unknown };

/** One application in the company's list, with what can be done about it now. */
export function ApplyListItem({ item, click, operationBtnClick }: ApplyListItemProps) {
  const { plateNumber, vehicleNo, applyState } = item;
  const offered = operationFor(applyState?.code);
  const isPayment = offered?.operation === 'pay';
  const facts = [
    plateNumber ? '' : `车架号：${vehicleNo ?? ''}`,
    `所有人：${item.ownerRefName ?? ''}`,
    `投保人：${item.holdRefName ?? ''}`,
    `申请编号：${item.applyNo}`,
  ].filter(Boolean);
  return (
    <Touchable onPress={click} style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.time}>{`申请时间：${item.createTime ?? ''}`}</Text>
        <Text style={[styles.state, { color: stateInk(applyState?.code) }]}>{applyState?.name}</Text>
      </View>
      <View style={styles.block}>
        <Text style={styles.plate}>{plateNumber || '新车无车牌'}</Text>
        {facts.map((fact) => (
          <Text key={fact} numberOfLines={1} style={styles.fact}>
            {fact}
          </Text>
        ))}
        {offered ? (
          <Button.Submit
            text={offered.text}
            onClick={operationBtnClick}
            boxStyle={[styles.key, !isPayment && styles.plainKey]}
            btnTextStyle={[styles.keyText, !isPayment && styles.plainKeyText]}
          />
        ) : null}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: px2dp(24),
    marginHorizontal: px2dp(24),
    padding: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: px2dp(16) },
  time: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  state: { fontSize: px2dp(28), lineHeight: px2dp(38), fontWeight: 'bold' },
  block: {
    gap: px2dp(8),
    marginTop: px2dp(20),
    padding: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill3,
  },
  plate: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  fact: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
  key: { alignSelf: 'flex-end', width: px2dp(190), height: px2dp(64), borderRadius: px2dp(32) },
  plainKey: { borderWidth: 1, borderColor: Colors.primary4, backgroundColor: Colors.fill1 },
  keyText: { fontSize: px2dp(26) },
  plainKeyText: { color: Colors.primary4 },
});
