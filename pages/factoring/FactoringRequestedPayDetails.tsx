/*
 * Shows one payment order as a number of vehicles and a card with the amounts of each application.
 * The order number comes from the route parameters, `loadApplications` turns the reply into either
 * an array or a failure with a message, and `Loaded` passes that array to the function that
 * renders the cards. The page only reads data and keeps no state of its own.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type Amount, parseFormatNum } from '@/app/utils';
import { EmptyFinanceRecordList } from '@/business/loan/FinanceRecordList';
import { LabelRows, Loaded, SectionCard, Text, useServerData } from '@/common';

/**
 * Missing, empty and zero amounts count as 0. `Number` converts texts first, so that they are
 * added and not joined: '100.5', undefined and 20 give 100.5 + 0 + 20 = 120.5, which is then
 * formatted.
 */
const formatTotal = (...amounts: (Amount | undefined)[]) =>
  `￥${parseFormatNum(amounts.reduce<number>((total, amount) => total + Number(amount || 0), 0))}`;

async function loadApplications(payOrderNo: string) {
  const reply = await api.logisticsInsuranceApi.queryPaymentDetail(payOrderNo);
  // Drops any data of a failed reply and supplies a message if the platform sent none or an empty
  // one.
  if (!reply.success) return { ...reply, data: undefined, msg: reply.msg || '查询失败！' };
  // A success without data becomes an empty array, so the page can read `length` and shows 0
  // vehicles with the empty state.
  return { ...reply, data: reply.data ?? [] };
}

/** Lists the vehicles whose insurance is paid with one payment order. */
export function FactoringRequestedPayDetails({ route }: ScreenProps<'FactoringRequestedPayDetails'>) {
  // The request needs a string, so an undefined order number becomes an empty one.
  const { payOrderNo = '' } = route.params.requestedPayData;
  const result = useServerData(loadApplications, payOrderNo);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Loaded result={result}>
        {(applications) => (
          <>
            <Text style={styles.count}>{`共有${applications.length}辆车`}</Text>
            {applications.length ? null : <EmptyFinanceRecordList />}
            {applications.map((application) => (
              <SectionCard
                key={application.quotationId}
                title={application.plateNumber || '新车无车牌'}
                right={
                  <Text style={styles.amount}>
                    {formatTotal(application.totalAmount, application.vehicleVesselTax)}
                  </Text>
                }
              >
                <LabelRows
                  rowStyle={styles.row}
                  rows={[
                    ['创建时间:', application.createTime],
                    ['申请编号:', application.applyNo],
                    [1, 2].includes(Number(application.holdRefType)) && ['投保人:', application.holdRefName],
                    ['保险公司:', application.insuranceEnterpriseName],
                    ['商业险总额:', formatTotal(application.businessAmount)],
                    ['交强险总额:', formatTotal(application.forceAmount)],
                    ['附加险总额:', formatTotal(application.appendAmount)],
                    ['税费总额:', formatTotal(application.vesselTax, application.vehicleVesselTax)],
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

/**
 * `flexGrow` lets the content fill the height of the page when there are few cards, while more
 * cards can still extend beyond it and scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { flexGrow: 1, gap: px2dp(20), padding: px2dp(24) },
  count: { fontSize: px2dp(26), color: Colors.text3 },
  amount: { fontSize: px2dp(34), fontWeight: 'bold', color: Colors.danger4 },
  row: { paddingVertical: px2dp(6) },
});
