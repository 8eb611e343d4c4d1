/*
 * Turns a used-truck record into a card whose content depends on two values. `fromType` chooses
 * between the seller's and the buyer's row of buttons, and goes on to the details page. The
 * truck's state code decides between the publishing time and the delisting reason, and what
 * `ValuationText` shows. The card keeps no state of its own: valuing the truck and reloading the
 * reasons are left to the parent's callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { fileUrlOf, QVImage, Text, Touchable } from '@/common';

import { type DictEntry, formatTime, getSortedValuations, isForSale, sellerType, type UsedTruck } from '../usedTrucks';

import { TruckSaleBuyerActions, TruckSaleOwnerActions } from './TruckSaleActions';

type TruckSaleItemProps = {
  detail: UsedTruck;
  /** The possible reasons for taking a truck off the list. */
  type: readonly DictEntry[];
  /**
   * `sellerType` selects the seller's view. Every other value gives the buyer's view.
   */
  fromType: number;
  /**
   * Called when the seller presses the delisting button while `type` is still empty.
   */
  onReloadReasons: () => unknown;
  onValuationPress: () => void;
};

/**
 * Takes the whole record as its props, hence the spread at the call. Code 1 shows that the truck
 * waits for a valuation, 2 and 3 show the best one, and any other or missing code renders nothing.
 */
function ValuationText({ state, list }: UsedTruck) {
  if (state?.code === 1) return <Text style={styles.waitingText}>等待估价</Text>;
  if (state?.code !== 2 && state?.code !== 3) return null;
  // The first entry is taken as the highest, so this relies on the order that
  // `getSortedValuations` returns. With 15 and 12 in that order the text is '最高估价: 15万', with 15
  // alone '估价: 15万', and with no entries '估价: 暂无'.
  const [highestValuation, ...otherValuations] = getSortedValuations(list);
  return (
    <Text style={styles.details}>
      {otherValuations.length ? '最高估价:' : '估价:'}{' '}
      {highestValuation ? <Text style={styles.price}>{`${highestValuation.money}万`}</Text> : '暂无'}
    </Text>
  );
}

/** A list item that shows a used truck for sale, with buttons for its seller or for a buyer. */
export function TruckSaleItem({ detail, type, fromType, onReloadReasons, onValuationPress }: TruckSaleItemProps) {
  const { id, state, brandName, seriesName, yearName, licensingTime, mileage } = detail;
  const isDelisted = state?.code === 3;
  // Only the seller sees the remaining days, and only while the truck is for sale: 5 valid days
  // give '5天后过期'.
  const expiryText = fromType === sellerType && isForSale(detail) ? `${detail.validDays ?? ''}天后过期` : '';
  const badge = isDelisted ? '已下架' : expiryText;
  // The action buttons stay outside the `Touchable`, so that pressing one doesn't also open the
  // details page.
  return (
    <View style={styles.card}>
      <Touchable accessibilityRole="button" onPress={() => goTo('DirverTruckSaleDetail', { fromType, id })}>
        <View style={styles.header}>
          <Text numberOfLines={1} style={styles.note}>
            {isDelisted ? `下架原因：${detail.reason?.name ?? ''}` : `发布时间：${formatTime(detail.createTime)}`}
          </Text>
          {badge ? <Text style={[styles.badge, isDelisted && styles.delisted]}>{badge}</Text> : null}
        </View>
        <View style={styles.truck}>
          <QVImage
            source={{ uri: detail.headPicture ? fileUrlOf(detail.headPicture, 202) : '' }}
            width={px2dp(184)}
            height={px2dp(184)}
            defaultSource={{ picture: 'defaultCarMin' }}
            style={styles.photo}
          />
          <View style={styles.text}>
            <Text numberOfLines={2} style={styles.name}>
              {`${brandName ?? ''}  ${seriesName ?? ''} ${yearName ?? ''}`.trim()}
            </Text>
            <Text style={styles.details}>
              {/* The record has the full date, but buyers only care about the year. */}
              {`${licensingTime ? `${licensingTime.slice(0, 4)}年 | ` : ''}${mileage ?? '--'}万公里`}
            </Text>
            <ValuationText {...detail} />
          </View>
        </View>
      </Touchable>
      {fromType === sellerType ? (
        <TruckSaleOwnerActions detail={detail} typeShow={type} onReloadReasons={onReloadReasons} />
      ) : (
        <TruckSaleBuyerActions details={detail} onValuationPress={onValuationPress} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  header: { flexDirection: 'row', justifyContent: 'space-between', gap: px2dp(16), marginBottom: px2dp(20) },
  note: { flexShrink: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  badge: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.success5 },
  delisted: { color: Colors.text3 },
  truck: { flexDirection: 'row', gap: px2dp(24) },
  photo: { borderRadius: px2dp(12) },
  text: { flex: 1, gap: px2dp(8) },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  details: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text4 },
  waitingText: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.warning4 },
  price: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.danger4 },
});
