/*
 * Turns one waybill into a card whose buttons depend on its state. `getListActions` picks the
 * actions and their order, and `buttonCreators` gives each one a label, a style and a click
 * handler. Most handlers pass the waybill's data straight to another page, but the settlement is
 * loaded first and its page opens only if that succeeds.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { px2dp } from '@/app/theme';
import {
  type DriverWaybill,
  hasRefusedReceipts,
  isShortHaulWaybill,
  openDueReportForm,
  reportKindsByLoadingStatus,
  WaybillCard,
  waybillTypeBadges,
  waybillTypeCodes,
} from '@/business/waybill';
import { type CardAction } from '@/common';

import { getListActions, type ListAction } from '../getListActions';

const routerFrom = 'DriverWayOrder';

/**
 * The id and plate are spread in after `reply.data`, so the waybill's own values replace those of
 * the reply, even if they are undefined. If the request fails, the user sees the message and stays
 * on the list.
 */
async function openSettlement({ transportId, carNo }: DriverWaybill) {
  const reply = await requireData(api.supply.getSettlementDetails({ transportId }));
  if (!reply.success) return tip(reply.msg);
  // From the settlement page, the user can report an exception, which requires the id and plate of the waybill.
  goTo('DriverOrderSettlementDetail', { plat: 3, routerFrom, details: { ...reply.data, transportId, carNo } });
}

function viewReports({ transportId, carNo, createTime, freightUnit }: DriverWaybill) {
  // This page gets a different origin from the others opened here, so `routerFrom` of this module
  // must not be used in its place.
  const enterpriseRoute = 'TransportOrderMain';
  goTo('TransportReview', {
    transportId,
    carNo,
    createTime,
    type: 2,
    enterType: '',
    freightUnit: freightUnit ?? undefined,
    routerFrom: enterpriseRoute,
  });
}

/**
 * The `Record` type makes the compiler demand an entry for each `ListAction`, so an action added
 * to `getListActions` cannot end up without a button.
 */
const buttonCreators: Record<ListAction, (waybill: DriverWaybill) => CardAction> = {
  exception: (data) => ({
    text: '上报异常',
    variant: 'plain',
    onClick: () => goTo('DriverExceptionReportRecord', { data }),
  }),
  // A missing `loadingStatus` counts as 0, as it does in `getListActions`. The two defaults must
  // agree, or the button could be offered for one report and labelled for another.
  report: (waybill) => ({
    text: reportKindsByLoadingStatus[waybill.loadingStatus ?? 0]?.name ?? '',
    variant: 'main',
    onClick: () => openDueReportForm(waybill, routerFrom),
  }),
  editReports: (data) => ({
    text: '装/卸货报备',
    variant: 'soft',
    onClick: () => goTo('ReceiptEdit', { routerFrom, transportNo: data.transportNo, data }),
  }),
  viewReports: (waybill) => ({ text: '查看回单', variant: 'plain', onClick: () => viewReports(waybill) }),
  settlement: (waybill) => ({ text: '结算详情', variant: 'soft', onClick: () => openSettlement(waybill) }),
};

/**
 * The price needs `unitNameOf` for its unit. If `freightDriverPer` is null and the unit is named
 * "吨", the card shows "¥--/吨", while a price of 0 is kept and shows "¥0/吨".
 */
type DriverWaybillCardProps = { waybill: DriverWaybill; unitNameOf: (code?: string | number | null) => string };

/** Shows one of the driver's waybills, with buttons for the available actions. */
export const DriverWaybillCard = ({ waybill, unitNameOf }: DriverWaybillCardProps) => (
  <View style={styles.row}>
    <WaybillCard
      waybill={waybill}
      typeBadge={
        isShortHaulWaybill(waybill) ? { ...waybillTypeBadges[waybillTypeCodes.shortHaul]!, name: '短驳' } : undefined
      }
      isBrief={isShortHaulWaybill(waybill)}
      afterPlate={waybill.enterpriseName ? `(${waybill.enterpriseName})` : undefined}
      price={`¥${waybill.freightDriverPer ?? '--'}/${unitNameOf(waybill.freightUnit)}`}
      problem={hasRefusedReceipts(waybill) ? '回单审核被拒绝' : undefined}
      actions={getListActions(waybill).map((action) => buttonCreators[action](waybill))}
      onClick={() => goTo('TrandsportOrderDetail', { transportId: waybill.transportId, routerFrom, row: waybill })}
    />
  </View>
);

const styles = StyleSheet.create({ row: { paddingHorizontal: px2dp(24), paddingTop: px2dp(20) } });
