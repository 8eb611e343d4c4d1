import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { useBackKeyWhile } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty, QVHeader, QVListView, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type AllianceOrder, everyPoint, merchantLabel, type OrderOption, orderStates } from './allianceOrders';
import { AllianceOrderCard } from './parts/AllianceOrderCard';
import { OrderHeadTabs, OrderOptionDropdown } from './parts/OrderFilter';
import { useMerchants } from './useMerchants';

/** Lists the orders of the merchant that the user works for. The user handles pick-ups and refunds here. */
export const BusinessRefundVerif = observer(function BusinessRefundVerif() {
  const [choices, setChoices] = useState<readonly OrderOption[]>([everyPoint, orderStates[0]]);
  const [open, setOpen] = useState<number>();
  useBackKeyWhile(open !== undefined, () => setOpen(undefined));
  const [point, state] = choices;
  const { isStarting, start, fault, merchants, merchant, points, ask } = useMerchants(() => {
    // The new merchant has no orders at the previous merchant's pick-up points, so show the orders of all points.
    setChoices(([, chosen]) => [everyPoint, chosen]);
    setOpen(undefined);
  });

  function choose(option: OrderOption) {
    setChoices(choices.map((choice, index) => (index === open ? option : choice)));
    setOpen(undefined);
  }
  const right = () => (
    <Touchable accessibilityRole="button" onPress={ask} style={styles.merchant}>
      <Text style={styles.merchantText}>{merchantLabel(merchant)}</Text>
      <Picture name="iconSwitchCircleBlue" />
    </Touchable>
  );

  return (
    <View style={styles.page}>
      <QVHeader title="订单列表" renderRight={right} />
      <OrderHeadTabs tabs={choices} open={open} onOpen={setOpen} />
      <View style={styles.body}>
        {merchant.allianId ? (
          <QVListView<AllianceOrder>
            {...lists.trade.getAllianceOrders}
            keyProps="businessNo"
            params={{ allianceId: merchant.allianId, status: state.id, selfAddressId: point.id, transportType: 2 }}
            renderRow={(order) => <AllianceOrderCard order={order} merchant={merchant} />}
            emptyText="暂无订单记录"
            emptyImg="empty03"
            noMoreText="已经没有更多记录啦~"
          />
        ) : isStarting ? (
          <Loading />
        ) : !merchants ? (
          <LoadFailed reason={fault} onRetry={start} />
        ) : (
          <QVEmpty
            emptyImg="empty03"
            desc={merchants.length ? '选择商户后查看订单' : '暂无商户'}
            boxStyle={styles.empty}
          />
        )}
        {open === undefined ? null : (
          <OrderOptionDropdown
            options={open === 0 ? points : merchants?.length ? orderStates : []}
            activeId={choices[open].id}
            onChoose={choose}
            onClose={() => setOpen(undefined)}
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
