import { ScrollView, StyleSheet } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type Amount, parseFormatNum } from '@/app/utils';
import { EmptyLoanList } from '@/business/loan/LoanList';
import { LabelRows, Loaded, SectionCard, Text, useServerData } from '@/common';

type Vehicle = {
  quotationId: string;
  applyNo?: string;
  createTime?: string;
  plateNumber?: string;
  holdRefType?: number;
  holdRefName?: string;
  insuranceEnterpriseName?: string;
  totalAmount?: Amount;
  businessAmount?: Amount;
  forceAmount?: Amount;
  appendAmount?: Amount;
  vesselTax?: Amount;
  vehicleVesselTax?: Amount;
};

const formatTotal = (...amounts: (Amount | undefined)[]) =>
  `￥${parseFormatNum(amounts.reduce<number>((total, amount) => total + Number(amount || 0), 0))}`;

/** Lists the vehicles whose insurance is paid with one payment order. */
export function FactoringRequestedPayDetails({ route }: ScreenProps<'FactoringRequestedPayDetails'>) {
  const { payOrderNo = '' } = route.params.requestedPayData;
  const result = useServerData(async () => {
    const reply = await api.logisticsInsuranceApi.queryPaymentDetail<Vehicle[] | null>(payOrderNo);
    if (!reply.success) return { ...reply, data: undefined, msg: reply.msg || '查询失败！' };
    return { ...reply, data: reply.data ?? [] };
  }, payOrderNo);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Loaded result={result}>
        {(vehicles) => (
          <>
            <Text style={styles.count}>{`共有${vehicles.length}辆车`}</Text>
            {vehicles.length ? null : <EmptyLoanList />}
            {vehicles.map((vehicle) => (
              <SectionCard
                key={vehicle.quotationId}
                title={vehicle.plateNumber || '新车无车牌'}
                right={<Text style={styles.amount}>{formatTotal(vehicle.totalAmount, vehicle.vehicleVesselTax)}</Text>}
              >
                <LabelRows
                  rowStyle={styles.row}
                  rows={[
                    ['创建时间:', vehicle.createTime],
                    ['申请编号:', vehicle.applyNo],
                    [1, 2].includes(Number(vehicle.holdRefType)) && ['投保人:', vehicle.holdRefName],
                    ['保险公司:', vehicle.insuranceEnterpriseName],
                    ['商业险总额:', formatTotal(vehicle.businessAmount)],
                    ['交强险总额:', formatTotal(vehicle.forceAmount)],
                    ['附加险总额:', formatTotal(vehicle.appendAmount)],
                    ['税费总额:', formatTotal(vehicle.vesselTax, vehicle.vehicleVesselTax)],
                  ]}
                />
              </SectionCard>
            ))}
          </>
        )}
      </Loaded>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { flexGrow: 1, gap: px2dp(20), padding: px2dp(24) },
  count: { fontSize: px2dp(26), color: Colors.text3 },
  amount: { fontSize: px2dp(34), fontWeight: 'bold', color: Colors.danger4 },
  row: { paddingVertical: px2dp(6) },
});
