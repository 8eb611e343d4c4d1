/*
 * Loads one waybill by the id in the route and shows it as a column of sections, from the basic
 * data down to the receipt. A reply counts as loaded only if it has a waybill number, and this one
 * check decides the page state, the sections and the share button. The sections get the same
 * detail object and request nothing through this page. Sharing asks the server for a link when the
 * user taps the button.
 */
import dayjs from 'dayjs';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { weightUnitNameOf } from '@/business/receipt';
import { shareWebPage } from '@/business/vehicles/capacity';
import { isByRoadAndRail } from '@/business/waybill';
import type { WaybillDetails } from '@/business/waybill/waybillDetails';
import {
  ApiStateView,
  HeaderButton,
  LabelRows,
  QVHeader,
  QVTag,
  SectionCard,
  Text,
  useServerData,
  useUnits,
} from '@/common';

import { WaybillFreightSection } from './parts/WaybillFreightSection';
import { WaybillLoadUnloadSection } from './parts/WaybillLoadUnloadSection';
import { WaybillReceiptSection } from './parts/WaybillReceiptSection';
import { WaybillVehicleSection } from './parts/WaybillVehicleSection';

/**
 * Hands over the pending request for the URL instead of awaiting it here. A waybill without a
 * plate gets the plain title 运单分享.
 */
const shareWaybill = ({ transportId, carNo = '' }: WaybillDetails) =>
  shareWebPage(
    api.supply.getShareTransportUrl({ transportId }),
    `${carNo}运单分享`,
    '可查看车辆、司机详细信息（48小时内有效）',
  );

function WaybillBasicSection({ detail }: { detail: WaybillDetails }) {
  useUnits();
  const { weightUnit, netWeight, createTime, sourceModel } = detail;
  // weightUnit is either an object with code and name or a bare code. Spreading a null one gives
  // an empty object, so destructuring does not throw.
  const { code, name } = typeof weightUnit === 'object' ? { ...weightUnit } : { code: weightUnit };
  // The name found for the code wins, and the name in the waybill is the fallback. A bare code has
  // no such fallback, so an unknown one leaves the weight without a unit.
  const unit = weightUnitNameOf(code) || name;
  // With a netWeight of 30 and the unit 吨 this gives "30吨", and without a netWeight "--吨". If
  // there is no unit at all, the bare netWeight is passed on, and the row below turns null or
  // undefined into an empty part, which keeps both separators.
  const weight = weightUnit ? `${netWeight || '--'}${unit ?? ''}` : netWeight;
  const roadAndRailInfo = (
    <View style={styles.row}>
      <Text style={styles.value}>货源-公铁联运</Text>
      <QVTag name={sourceModel === 1 ? '门到站' : '站到门'} />
    </View>
  );
  return (
    <SectionCard>
      <LabelRows
        rows={[
          ['运单编号', detail.transportNo],
          ['货物信息', [detail.goodsTypeName, detail.packageName, weight].map((part) => part ?? '').join(' | ')],
          ['抢单时间', createTime && dayjs(createTime).format('MM-DD HH:mm:ss')],
          ['运单分类', isByRoadAndRail(detail) ? roadAndRailInfo : '货源-普通货运'],
        ]}
      />
    </SectionCard>
  );
}

/** The details of a waybill for a cargo source. The user can share them as a link. */
export function SupplySharingWayOrderDetail({ route }: ScreenProps<'SupplySharingWayOrderDetail'>) {
  const { id: transportId } = route.params;
  const { data, loading, failureReason, reload } = useServerData(api.supply.getTransportDetaill, { transportId });
  // A reply without waybillNo is treated like a failed request, so the sections can rely on a real
  // waybill.
  const detail = data?.waybillNo ? data : undefined;
  // Renders nothing until there is a waybill, because the share request needs its transportId.
  const renderShareButton = () =>
    detail && <HeaderButton text="一键分享" icon="iconShareBlue" onClick={() => shareWaybill(detail)} />;
  // The order of the checks matters: a waybill that is present wins over loading, so the sections
  // are not replaced by a loading view while data is still held. Without one, the end of loading
  // means failure, with a button that calls reload.
  return (
    <View style={styles.page}>
      <QVHeader title="运单详情" renderRight={renderShareButton} />
      <ApiStateView
        apiState={detail ? 'success' : loading ? 'loading' : 'failure'}
        errorMessage={failureReason}
        failure={{ onPress: reload }}
      >
        {detail ? (
          <ScrollView contentContainerStyle={styles.sections}>
            <WaybillBasicSection detail={detail} />
            <WaybillVehicleSection title="运力信息" detail={detail} />
            <WaybillLoadUnloadSection title="装卸信息" detail={detail} />
            <WaybillFreightSection title="运费信息" detail={detail} />
            <SectionCard title="备注信息">
              <Text style={styles.value}>{detail.remark || '--'}</Text>
            </SectionCard>
            <WaybillReceiptSection title="回单信息" detail={detail} />
          </ScrollView>
        ) : null}
      </ApiStateView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  sections: { gap: px2dp(20), padding: px2dp(24), paddingBottom: px2dp(48) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  value: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
