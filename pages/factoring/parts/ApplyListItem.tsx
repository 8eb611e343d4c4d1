import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { InsuranceApplicationCard } from '@/business/insurance';
import { Button } from '@/common';

import type { ApplyRecord } from '../application';
import { operationFor, stateInk } from '../applyStates';

type ApplyListItemProps = { item: ApplyRecord; click: () => unknown; operationBtnClick: () => unknown };

/** An application in the company's list, with a button for the next action. */
export function ApplyListItem({ item, click, operationBtnClick }: ApplyListItemProps) {
  const { plateNumber, vehicleNo, applyState } = item;
  const offered = operationFor(applyState?.code);
  const isPayment = offered?.operation === 'pay';
  const facts = [
    plateNumber ? '' : `车架号：${vehicleNo ?? ''}`,
    `所有人：${item.ownerRefName ?? ''}`,
    `投保人：${item.holdRefName ?? ''}`,
    `申请编号：${item.applyNo ?? '--'}`,
  ].filter(Boolean);
  return (
    <InsuranceApplicationCard
      createTime={item.createTime}
      state={applyState?.name}
      stateColor={stateInk(applyState?.code)}
      plateNumber={plateNumber}
      details={facts}
      onPress={click}
    >
      {offered ? (
        <Button.Submit
          text={offered.text}
          onClick={operationBtnClick}
          boxStyle={[styles.key, !isPayment && styles.plainKey]}
          btnTextStyle={[styles.keyText, !isPayment && styles.plainKeyText]}
        />
      ) : null}
    </InsuranceApplicationCard>
  );
}

const styles = StyleSheet.create({
  key: { alignSelf: 'flex-end', width: px2dp(190), height: px2dp(64), borderRadius: px2dp(32) },
  plainKey: { borderWidth: 1, borderColor: Colors.primary4, backgroundColor: Colors.fill1 },
  keyText: { fontSize: px2dp(26) },
  plainKeyText: { color: Colors.primary4 },
});
