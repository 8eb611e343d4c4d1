/*
 * Loads a waybill and shows its state, goods, freight and receipts as cards, with a button bar
 * below for the dispatcher. A second load adds freight terms if the list row that came with the
 * route lacks them. The route parameters decide what the user gets: `routerFrom` tells whether
 * this is a driver and, together with `isRecord`, whether the buttons appear. The info card and
 * `WaybillSheets` share `visibleSheet`: the card sets the sheet to open, and closing resets it to
 * null.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { runInBackground, type ScreenProps } from '@/app/navigation';
import { createSuccessReply, type ServerReply } from '@/app/request';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { getDispatcherButtons, submitterRoleOf } from '@/business/waybill';
import { CardActions, Loaded, QVHeader, useServerData } from '@/common';

import type { WaybillDetail } from './apiTypes';
import { WaybillFreightCard } from './parts/WaybillFreightCard';
import { WaybillInfoCard } from './parts/WaybillInfoCard';
import { WaybillReceiptCard } from './parts/WaybillReceiptCard';
import { type SheetName, WaybillSheets } from './parts/WaybillSheets';
import { WaybillStateCard } from './parts/WaybillStateCard';

/**
 * This narrows only the type. At run time the loader below passes on the whole waybill it
 * received.
 */
type ExtraFreightTerms = Pick<WaybillDetail, 'freightDriverPer' | 'oilCardAmountType'>;
/** Loads the fields of a waybill that some of the company's lists lack. */
async function loadExtraFreightTerms(
  transportId: string,
  isNeeded: boolean,
): Promise<ServerReply<ExtraFreightTerms | undefined>> {
  // Hooks must run on every render, so the page can't skip `useServerData` itself. The request is
  // skipped here instead, with a successful reply that has no data.
  if (!isNeeded) return createSuccessReply(undefined);
  const reply = await runInBackground(() => api.dispatch.getWaybillDetailAll({ transportId }));
  // A lost reply is passed on as a failure. Any other failure becomes a success without data,
  // because the page can do without these terms.
  return reply.isLost ? reply : createSuccessReply(reply.success ? reply.data : undefined);
}

/** The details of a waybill, for everybody involved in it. Its dispatcher also gets buttons to manage it. */
export const TrandsportOrderDetail = observer(function TrandsportOrderDetail({
  route,
}: ScreenProps<'TrandsportOrderDetail'>) {
  const { transportId, routerFrom, isRecord, row } = route.params;
  const isDriver = submitterRoleOf(routerFrom) === 'driver';
  const { authorityStore, userStore } = useStore();
  const canChangeFreight = authorityStore.hasPermission('freight:update');
  const [visibleSheet, setVisibleSheet] = useState<SheetName | null>(null);
  const result = useServerData(api.dispatch.getTransportDetaill, { transportId });
  const { data } = result;
  // Drivers don't cause the extra request. For others it depends on the row: opened without a row,
  // or with one that has no `oilCardAmountType`, the page loads the terms; otherwise the freight
  // card gets the row itself.
  const needsFreightTerms = !isDriver && !row?.oilCardAmountType;
  const freightTermsResult = useServerData(loadExtraFreightTerms, transportId, needsFreightTerms);

  const canManage = routerFrom === 'TransportOrderMain' && !isRecord;
  // This `routerFrom` names the current page as the place of the buttons. It isn't the route
  // parameter of the same name, which names the page the user came from.
  const buttonOptions = { routerFrom: 'TrandsportOrderDetail', canChangeFreight } as const;
  // The details may not say which company the waybill belongs to. It is always the company that the dispatcher acts
  // for.
  const createEnterpriseId = data?.createEnterpriseId ?? userStore.enterpriseInfo.enterpriseId;
  const createTime = data?.createTime ?? row?.createTime;
  // The two computed fields come after the spread so that they replace missing values in the
  // details. Until the details have loaded, or if the user can't manage the waybill, `actions` is
  // undefined and the bar isn't rendered.
  const { menu, actions } =
    canManage && data
      ? getDispatcherButtons({ ...toListFormat(data), createEnterpriseId, createTime }, buttonOptions)
      : {};
  // The bar is outside the scroll view, so it stays in place while the cards scroll. The sheets
  // are outside `Loaded` and therefore need a substitute with just the ID until the details
  // arrive.
  return (
    <View style={styles.page}>
      <QVHeader title="运单详情" />
      <Loaded result={result}>
        {(details) => (
          <ScrollView contentContainerStyle={styles.cards}>
            <WaybillStateCard title="运单状态" details={details} />
            <WaybillInfoCard title="运单信息" details={details} onOpen={setVisibleSheet} />
            <WaybillFreightCard
              title="运费信息"
              details={details}
              extraFreightTerms={needsFreightTerms ? freightTermsResult.data : row}
              isDriver={isDriver}
            />
            <WaybillReceiptCard title="回单信息" details={details} />
          </ScrollView>
        )}
      </Loaded>
      {actions?.length ? (
        <View style={styles.bar}>
          <CardActions menu={menu} actions={actions} />
        </View>
      ) : null}
      <WaybillSheets
        visibleSheet={visibleSheet}
        detail={data ?? { transportId }}
        onClose={() => setVisibleSheet(null)}
      />
    </View>
  );
});

/** Returns the waybill in the format of the lists. */
const toListFormat = ({ isTax: _, roads: __, statusNew: status, ...detail }: WaybillDetail) => ({ ...detail, status });

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  cards: { paddingBottom: px2dp(40) },
  bar: {
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
});
