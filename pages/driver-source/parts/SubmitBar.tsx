/*
 * Draws a warning strip and, below it, the price and the submit button. Presses go through
 * `useGuardedPress`, whose `busy` flag disables the button and changes its text. `pricingType`
 * chooses between an amount with its unit and the words '电话议价' without either.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { SourceRecord } from '@/business/source';
import { Button, Text, useGuardedPress } from '@/common';
import { Picture } from '@/images';

/**
 * `showsPrice` hides only the text. Its flexible container stays, so the button keeps its place on
 * the right.
 */
type SubmitBarProps = { source: SourceRecord; showsPrice: boolean; submit: () => Promise<unknown> };

/** Shows the price, and a last warning before the driver grabs the cargo source. */
export function SubmitBar({ source, showsPrice, submit }: SubmitBarProps) {
  // The button has to call `press`. Calling `submit` directly would bypass the guard.
  const { busy, press } = useGuardedPress(submit);
  // With type 1, an amount of 120 and the unit '吨', the label reads '运费单价:¥120/吨'. An amount of 0
  // is kept, because `??` replaces only null and undefined. Other types, or none, show '电话议价'.
  const isFixedPrice = source.pricingType === 1;
  return (
    <View style={styles.bar}>
      <View style={styles.notice}>
        <Picture name="iconWarningWhite" size={px2dp(32)} />
        <Text style={styles.noticeText}>
          请仔细确认您当前报名的货源和选中的驾驶车辆无误，若选择错误去取消运单，需过6小时才能继续抢单
        </Text>
      </View>
      <View style={styles.row}>
        <View style={styles.price}>
          {showsPrice ? (
            <Text style={styles.label}>
              运费单价:
              <Text style={[styles.amount, !isFixedPrice && styles.negotiablePrice]}>
                {isFixedPrice ? `¥${source.freightConsignorPer ?? ''}` : '电话议价'}
              </Text>
              {isFixedPrice ? `/${source.freightUnit?.name ?? ''}` : ''}
            </Text>
          ) : null}
        </View>
        <Button.Submit
          text={busy ? '提交中...' : '提交'}
          disabled={busy}
          onClick={press}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      </View>
    </View>
  );
}

/**
 * `negotiablePrice` comes after `amount` in the style array and overrides only the font size, so
 * the words stay bold and red.
 */
const styles = StyleSheet.create({
  bar: { paddingBottom: px2dp(16), backgroundColor: Colors.fill1 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.warning4,
  },
  noticeText: { flex: 1, fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text1 },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(32), paddingTop: px2dp(16) },
  price: { flex: 1 },
  label: { fontSize: px2dp(26), color: Colors.text4 },
  amount: { fontSize: px2dp(40), fontWeight: 'bold', color: Colors.danger4 },
  negotiablePrice: { fontSize: px2dp(28) },
  button: { width: px2dp(255), height: px2dp(88), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
});
