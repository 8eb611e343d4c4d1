/*
 * Shows one application as a card and derives its button from the application's state. Tapping the
 * card calls `click` and tapping the button calls `operationBtnClick`, so the list decides what
 * either does. Colour, label and button all follow from `applyState`.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { InsuranceApplicationCard } from '@/business/insurance';
import { Button } from '@/common';

import type { ApplicationRecord } from '../apiTypes';
import { offeredActionOf, stateColorOf } from '../applyStates';

type ApplyListItemProps = { item: ApplicationRecord; click: () => unknown; operationBtnClick: () => unknown };

/** An application in the company's list, with a button for the next action. */
export function ApplyListItem({ item, click, operationBtnClick }: ApplyListItemProps) {
  const { plateNumber, vehicleNo, applyState } = item;
  // Undefined if the state offers no action, in which case the card has no button.
  const offeredAction = offeredActionOf(applyState?.code);
  // Paying keeps the filled button. Other actions get an outlined one through the secondary
  // styles, which come later in the style arrays and so override the defaults.
  const isPayAction = offeredAction?.operation === 'pay';
  // The chassis number stands in for a missing plate number. With a plate number, the first entry
  // is an empty string that `filter(Boolean)` removes, leaving three lines instead of four. The
  // others contain at least their label, so they stay even without data.
  const details = [
    plateNumber ? '' : `车架号：${vehicleNo ?? ''}`,
    `所有人：${item.ownerRefName ?? ''}`,
    `投保人：${item.holdRefName ?? ''}`,
    `申请编号：${item.applyNo ?? '--'}`,
  ].filter(Boolean);
  return (
    <InsuranceApplicationCard
      createTime={item.createTime}
      state={applyState?.name}
      stateColor={stateColorOf(applyState?.code)}
      plateNumber={plateNumber}
      details={details}
      onPress={click}
    >
      {offeredAction ? (
        <Button.Submit
          text={offeredAction.text}
          onClick={operationBtnClick}
          boxStyle={[styles.button, !isPayAction && styles.secondaryButton]}
          btnTextStyle={[styles.buttonText, !isPayAction && styles.secondaryButtonText]}
        />
      ) : null}
    </InsuranceApplicationCard>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', width: px2dp(190), height: px2dp(64), borderRadius: px2dp(32) },
  secondaryButton: { borderWidth: 1, borderColor: Colors.primary4, backgroundColor: Colors.fill1 },
  buttonText: { fontSize: px2dp(26) },
  secondaryButtonText: { color: Colors.primary4 },
});
