/*
 * Collects brand, oil type, delivery method, address and quantity, then submits them as an order
 * or as an inquiry. The form state, request body and price quote live in usePurchase; the fields
 * report edits through change. Both submit buttons run createOrderOrInquiry, which validates
 * first, checks the price again for orders, and then sends the request and moves to the matching
 * record page.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeAndGoTo, goTo, pushPage, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { FormSelect, RetryButton, showFailure, Text } from '@/common';

import { ActionBar } from './parts/ActionBar';
import { AddressField } from './parts/AddressField';
import { OilFields } from './parts/OilFields';
import { QuantityDialog } from './parts/QuantityDialog';
import { TakeTypeField } from './parts/TakeTypeField';
import { takeTypes, validatePurchase, validateSelection, withAmount } from './purchase';
import { calculateAmount, formatYuanWithCommas } from './sales';
import { usePurchase } from './usePurchase';

/** Buys fuel by the ton, either directly or after an inquiry. The price always matches the current selection. */
export function OilPurchase({ route }: ScreenProps<'OilPurchase'>) {
  const { brandId, brandName = '', oilType } = route.params;
  const [isQuantityDialogOpen, setIsQuantityDialogOpen] = useState(false);
  // A brand is preset only if the route has both an oil type and a brand ID. With a brand ID alone
  // the brand starts empty, whereas an oil type alone is kept.
  const { purchase, change, requestBody, loadPrice, quoteResult } = usePurchase({
    brand: oilType && brandId ? { id: brandId, brandName } : undefined,
    oilType,
    takeType: 1,
    saleCount: '',
  });
  const { brand, takeType, saleCount } = purchase;
  // This stays undefined until a quote has arrived. The total then shows '--' if a quantity is
  // entered.
  const price = quoteResult.data?.guidancePrice;

  // The selection has to pass validation before a quantity can be entered; otherwise the first
  // step is a tip with the error message.
  function openQuantityDialog() {
    const errorMessage = validateSelection(purchase);
    return errorMessage ? tip(errorMessage) : setIsQuantityDialogOpen(true);
  }

  // The order of the checks matters: form errors come first, then a running quote, then the price.
  // Each failed check ends the function with a tip before anything is created.
  async function createOrderOrInquiry(kind: 'order' | 'inquiry') {
    const errorMessage = validatePurchase(purchase);
    if (errorMessage) return tip(errorMessage);
    // This stops inquiries too, because the price goes into their request body as well.
    if (quoteResult.loading) return tip('正在获取指导价，请稍候');
    const isOrder = kind === 'order';
    // An order needs a price, but an inquiry may be sent without one. The reload is started
    // without waiting for it, so the user has to submit again once the price is there.
    if (isOrder && !price) {
      void quoteResult.reload();
      return tip('暂未获取到指导价，请稍后再试');
    }
    if (isOrder) {
      // The form may have been open for hours, so the price may be outdated.
      const priceReply = await loadPrice();
      if (!priceReply.success) return tip(priceReply.msg);
      // If the page shows 7000 and the server now answers 7050, nothing is submitted. The reload
      // brings the new price onto the page, and the user must press the button again to accept it.
      if (priceReply.data?.guidancePrice !== price) {
        await quoteResult.reload();
        return tip('指导价已更新，请核对后再提交');
      }
    }
    // For an order, this price has just been confirmed as equal to the server's; for an inquiry it
    // may be undefined.
    const bodyWithAmount = withAmount(requestBody, price);
    const reply = await (isOrder
      ? api.wholesale.createSaleOrder(bodyWithAmount)
      : api.wholesale.createInquiry(bodyWithAmount));
    const recordsRoute = isOrder ? 'BuyOilRecord' : 'InquiryProgress';
    const unconfirmedText = isOrder ? '订单可能已经创建' : '询价单可能已经创建';
    // A failed reply does not prove that nothing was created. The failure handler therefore gets a
    // text saying so and a way to open the records, where the user can look before submitting
    // again.
    if (!reply.success) return showFailure(reply, () => pushPage(recordsRoute), tip, unconfirmedText);
    tip('提交成功');
    closeAndGoTo(recordsRoute);
  }

  // Only the presence of the canOrder key counts, not its value: an entry with canOrder set to
  // false would still show the order button.
  const canOrder = takeTypes.some((type) => type.code === takeType && 'canOrder' in type);
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <OilFields brand={brand} oilType={purchase.oilType} onChange={change} />
        </View>
        <View style={styles.card}>
          <TakeTypeField selected={takeType} onSelect={(code) => change({ takeType: code })} />
          <AddressField
            address={purchase.address}
            onPress={() => goTo('WholesaleAddressList', { title: '选择地址', routeFrom: 'OilPurchase' })}
          />
        </View>
        <View style={styles.card}>
          <FormSelect
            label="购买数量"
            required
            placeholder="请输入购买数量"
            selected={{ value: saleCount && `${saleCount}吨` }}
            onPress={openQuantityDialog}
          />
          <View style={styles.priceRow}>
            <Text style={styles.priceText}>{`指导价：${price ? `${formatYuanWithCommas(price)}/吨` : '--'}`}</Text>
            {quoteResult.failed ? <RetryButton onRetry={quoteResult.reload} /> : null}
          </View>
        </View>
      </ScrollView>
      <ActionBar
        actions={[
          ...(canOrder
            ? [{ text: '创建购油单', isSecondary: true, onClick: () => createOrderOrInquiry('order') }]
            : []),
          { text: '创建询价单', onClick: () => createOrderOrInquiry('inquiry') },
        ]}
      >
        <Text style={styles.total}>
          订单金额：
          <Text style={styles.amount}>
            {saleCount && !price ? '--' : formatYuanWithCommas(calculateAmount(price, saleCount))}
          </Text>
        </Text>
      </ActionBar>
      <QuantityDialog
        visible={isQuantityDialogOpen}
        onClose={() => setIsQuantityDialogOpen(false)}
        onSubmit={(tons) => change({ saleCount: tons })}
      />
    </View>
  );
}

/**
 * The hidden overflow clips the fields to the rounded corners of their card.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: { paddingHorizontal: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1, overflow: 'hidden' },
  priceRow: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(16), paddingVertical: px2dp(20) },
  priceText: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text4 },
  total: { fontSize: px2dp(28), lineHeight: px2dp(44), color: Colors.text5 },
  amount: { fontSize: px2dp(36), fontWeight: 'bold', color: Colors.danger4 },
});
