/*
 * Wraps the shared `SourceCard` with what the cargo hall adds: a warning colour for scarce places,
 * the publishing time, and two action buttons. A tap on the card opens the detail page with the
 * source's id, while the buttons pass the whole record to the actions.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  formatDayAndTime,
  isOpenSource,
  remainingVehicleCountOf,
  SourceCard,
  type SourceRecord,
} from '@/business/source';
import { Button } from '@/common';

import { openForwarding, openVehicleSignUp } from '../actions';

/** A source in the cargo hall. The company can sign up vehicles for it, or offer it to its drivers. */
export function SourceHallCard({ source }: { source: SourceRecord }) {
  // Decides only about the buttons. A source that isn't open still shows its card and still leads
  // to the detail page. The warning colour starts below five places: 4 is red, 5 is dark. A count
  // that converts to `NaN` also stays dark, because `NaN < 5` is false.
  const isOpen = isOpenSource(source);
  return (
    <SourceCard
      source={source}
      remainingCountColor={Number(remainingVehicleCountOf(source)) < 5 ? Colors.danger3 : '#111111'}
      remark={source.createTime && `${formatDayAndTime(source.createTime)} 发布`}
      onClick={() => goTo('SupplySharingSourceDetail', { id: source.id })}
      buttons={
        isOpen ? (
          <View style={styles.buttons}>
            <Button.Submit
              text="转发"
              onClick={() => openForwarding(source)}
              boxStyle={[styles.button, styles.secondaryButton]}
              btnTextStyle={styles.secondaryButtonText}
            />
            <Button.Submit
              text="抢单"
              onClick={() => openVehicleSignUp(source)}
              boxStyle={styles.button}
              btnTextStyle={styles.buttonText}
            />
          </View>
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: px2dp(12) },
  button: { width: px2dp(124), height: px2dp(60), borderRadius: px2dp(30) },
  secondaryButton: { backgroundColor: Colors.primary1 },
  buttonText: { fontSize: px2dp(26) },
  secondaryButtonText: { fontSize: px2dp(26), color: Colors.primary4 },
});
