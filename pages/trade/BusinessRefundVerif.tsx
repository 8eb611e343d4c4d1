/*
 * Combines a merchant picker, two filter tabs and a paged order list. `useMerchants` supplies the
 * merchant and its pick-up points, the tabs choose a point and a state, and all three end up in
 * the parameters of the list. One index links the tabs, the dropdown and the selected options, so
 * their order must stay the same.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { useBackKeyWhile } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty, QVHeader, QVListView, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { allPickUpPointsOption, merchantLabelOf, type OrderOption, orderStateOptions } from './allianceOrders';
import { AllianceOrderCard } from './parts/AllianceOrderCard';
import { OrderHeadTabs, OrderOptionDropdown } from './parts/OrderFilter';
import { useMerchants } from './useMerchants';

/** Lists the orders of the merchant that the user works for. The user handles pick-ups and refunds here. */
export const BusinessRefundVerif = observer(function BusinessRefundVerif() {
  // Position 0 holds the pick-up point and position 1 the order state. `openFilterIndex` and the
  // destructuring below rely on it.
  const [selectedOptions, setSelectedOptions] = useState<readonly OrderOption[]>([
    allPickUpPointsOption,
    orderStateOptions[0],
  ]);
  // Undefined means that no dropdown is open. Compare with `undefined`, not by truthiness, because
  // 0 is the first tab.
  const [openFilterIndex, setOpenFilterIndex] = useState<number>();
  // While a dropdown is open, the back key closes it instead of leaving the page.
  useBackKeyWhile(openFilterIndex !== undefined, () => setOpenFilterIndex(undefined));
  const [pickUpPoint, state] = selectedOptions;
  // The callback uses the updater form, so it keeps the state that is selected when the merchant
  // changes, not the one from an earlier render.
  const { isLoading, load, failureReason, merchants, merchant, pickUpPoints, openMerchantPicker } = useMerchants(() => {
    // The new merchant has no orders at the previous merchant's pick-up points, so show the orders of all points.
    setSelectedOptions(([, selectedState]) => [allPickUpPointsOption, selectedState]);
    setOpenFilterIndex(undefined);
  });

  function selectOption(option: OrderOption) {
    // Replaces only the option of the open tab: with index 1, the pick-up point stays and the
    // state changes.
    setSelectedOptions(selectedOptions.map((selected, index) => (index === openFilterIndex ? option : selected)));
    setOpenFilterIndex(undefined);
  }
  const renderRight = () => (
    <Touchable accessibilityRole="button" onPress={openMerchantPicker} style={styles.merchant}>
      <Text style={styles.merchantText}>{merchantLabelOf(merchant)}</Text>
      <Picture name="iconSwitchCircleBlue" />
    </Touchable>
  );

  // The order of the cases in the body matters. A chosen merchant comes first, so its orders stay
  // visible whatever the merchant request is doing. Without one, missing `merchants` after loading
  // means that the request failed, whereas an empty array means that there are none. The state
  // dropdown also gets no options until there are merchants.
  return (
    <View style={styles.page}>
      <QVHeader title="订单列表" renderRight={renderRight} />
      <OrderHeadTabs tabs={selectedOptions} openFilterIndex={openFilterIndex} onOpenFilterChange={setOpenFilterIndex} />
      <View style={styles.body}>
        {merchant.allianId ? (
          <QVListView
            {...lists.trade.getAllianceOrders}
            keyProps="businessNo"
            params={{
              allianceId: merchant.allianId,
              status: state.id,
              selfAddressId: pickUpPoint.id,
              transportType: 2,
            }}
            renderRow={(order) => <AllianceOrderCard order={order} merchant={merchant} />}
            emptyText="暂无订单记录"
            emptyImg="empty03"
            noMoreText="已经没有更多记录啦~"
          />
        ) : isLoading ? (
          <Loading />
        ) : !merchants ? (
          <LoadFailed reason={failureReason} onRetry={load} />
        ) : (
          <QVEmpty
            emptyImg="empty03"
            desc={merchants.length ? '选择商户后查看订单' : '暂无商户'}
            boxStyle={styles.empty}
          />
        )}
        {openFilterIndex === undefined ? null : (
          <OrderOptionDropdown
            options={openFilterIndex === 0 ? pickUpPoints : merchants?.length ? orderStateOptions : []}
            activeId={selectedOptions[openFilterIndex].id}
            onSelect={selectOption}
            onClose={() => setOpenFilterIndex(undefined)}
          />
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  body: { flex: 1 },
  empty: { marginTop: px2dp(160) },
  merchant: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: px2dp(4), paddingRight: px2dp(24) },
  merchantText: { fontSize: px2dp(26), color: Colors.primary4 },
});
