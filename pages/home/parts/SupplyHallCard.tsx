/*
 * Chooses the lower part of the card by the user's session. With a token and a company name, it
 * shows the counts and the service fee row, which open their pages through `authorityStore`. With
 * only a token, it offers to join a company, and without one, it offers to log in. The button for
 * the hall is there in all three cases and uses the first menu entry. The counts come from the
 * parent, while the session comes from the store, so either can change first.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import type { RouteName } from '@/app/navigation';
import { type MenuNode, store, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';
import { Icon } from '@/ui-kit';

import type { CompanyCounts } from '../apiTypes';

import { Card } from './Card';
import { openEntry } from './openEntry';

/**
 * `field` picks the number out of `CompanyCounts` and also serves as the React key, so two items
 * must not share one. `route` is the page that a tap opens.
 */
type CountField = { label: string; unit: string; field: keyof CompanyCounts; color: string; route: RouteName };

/**
 * Shown from left to right in this order. The service fee isn't listed, because it has its own row
 * with a red dot.
 */
const countFields: CountField[] = [
  { label: '待抢货源', unit: '条', field: 'waitGetSourceNum', color: Colors.primary4, route: 'SupplySharingMain' },
  {
    label: '进行中运单',
    unit: '单',
    field: 'goingWaybillNum',
    color: Colors.success4,
    route: 'SupplySharingMyCarriage',
  },
  {
    // The text fits both sides: the publisher pays the freight, and the carrier receives it.
    label: '待结算运费',
    unit: '笔',
    field: 'waitForFreight',
    color: Colors.warning4,
    route: 'SupplySharingFreightDetailList',
  },
];

/**
 * These targets are plain routes without a menu entry, so they don't go through `openEntry`. The
 * method is looked up on the store at the time of the tap.
 */
const openPage = (route: RouteName) => store.authorityStore.goToAndLoginAndEnterprise(route);

/**
 * The card for the cargo hall: a button that opens the hall, and the numbers of cargo sources, waybills and payments
 * that the company has to deal with.
 */
export const SupplyHallCard = observer(function SupplyHallCard({ entries, ...props }: SupplyHallCardProps) {
  // Reading both values during rendering makes the observer switch the card's content as soon as
  // the user logs in or the company name arrives.
  const { tokenId, enterpriseInfo } = useStore().userStore;
  // The counts may not have arrived yet, and the empty object lets the card render meanwhile. A
  // missing number shows as "--", but a real 0 shows as 0. For `payforService`, undefined gives
  // "--" without a dot, because `Number(undefined)` is NaN and NaN > 0 is false. 0 gives no dot
  // either, and 2 does.
  const sourceData = props.sourceData ?? {};
  return (
    <>
      <Picture name="sourceTitle" height={px2dp(48)} style={styles.heading} />
      <Card style={styles.card}>
        <View style={styles.header}>
          <Picture name="qianghuo" height={px2dp(44)} />
          <Touchable accessibilityRole="button" accessibilityLabel="去抢单" onPress={() => openEntry(entries[0])}>
            <Picture name="qiangdan" height={px2dp(52)} />
          </Touchable>
        </View>
        {tokenId && enterpriseInfo.entName ? (
          <>
            <View style={styles.counts}>
              {countFields.map(({ label, unit, field, color, route }) => (
                <Touchable key={field} accessibilityRole="button" onPress={() => openPage(route)} style={styles.count}>
                  <View style={[styles.colorBar, { backgroundColor: color }]} />
                  <View>
                    <Text style={styles.number}>
                      {sourceData[field] ?? '--'}
                      <Text style={styles.unit}> {unit}</Text>
                    </Text>
                    <Text style={styles.label}>{label}</Text>
                  </View>
                </Touchable>
              ))}
            </View>
            <Touchable
              accessibilityRole="button"
              onPress={() => openPage('SupplySharingServiceChargeDetailList')}
              style={styles.infoRow}
            >
              {Number(sourceData.payforService) > 0 && <View style={styles.dot} />}
              <Text style={styles.infoText}>待付服务费 {sourceData.payforService ?? '--'} 笔</Text>
              <Icon name="base-icon-chevron-right" size={28} color={Colors.text3} />
            </Touchable>
          </>
        ) : (
          <Touchable
            accessibilityRole="button"
            onPress={() => (tokenId ? store.authorityStore.goToJoinEnterprise() : openEntry())}
            style={styles.infoRow}
          >
            <Text style={styles.infoText}>
              {tokenId ? '加入企业后，可抢货源、查看承运情况' : '登录后，可抢货源、查看承运情况'}
            </Text>
            <Text style={styles.linkText}>{tokenId ? '加入企业' : '去登录'}</Text>
          </Touchable>
        )}
      </Card>
    </>
  );
});

/**
 * `entries[0]` must be the entry for the cargo hall. If the list is empty, `openEntry` gets
 * undefined and first checks for a login and a company.
 */
type SupplyHallCardProps = { entries: MenuNode[]; sourceData?: CompanyCounts };

/**
 * `count` has `flex: 1`, so the numbers share the width equally, and another item in `countFields`
 * would narrow them all. `infoRow` serves both the service fee and the prompt to log in or join.
 * It sets a minimum height instead of a fixed one, so that a longer text can wrap without being
 * cut off.
 */
const styles = StyleSheet.create({
  heading: { alignSelf: 'flex-start', marginLeft: px2dp(28), marginBottom: px2dp(16) },
  card: { padding: px2dp(24) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  counts: { flexDirection: 'row', marginTop: px2dp(24) },
  count: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  colorBar: { width: px2dp(6), height: px2dp(56), borderRadius: px2dp(3) },
  number: {
    fontFamily: 'D-DIN-Bold',
    fontSize: px2dp(44),
    lineHeight: px2dp(52),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  unit: { fontSize: px2dp(22), fontWeight: 'normal', color: Colors.text4 },
  label: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
  infoRow: {
    minHeight: px2dp(72),
    marginTop: px2dp(24),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill2,
  },
  dot: { width: px2dp(12), height: px2dp(12), borderRadius: px2dp(6), backgroundColor: Colors.danger4 },
  infoText: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
  linkText: { fontSize: px2dp(26), color: Colors.primary4 },
});
