/*
 * Shows one transaction, with a layout that depends on its numeric type code. The code selects an
 * entry of `transactionKinds`, which supplies the title, icon, state, caption and the common rows.
 * Blocks for particular codes are added around those rows: the paying cards above them, and
 * vouchers or refund details below. `Loaded` passes the details on to the content, while the
 * header stays outside it and has to work without data.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Vouchers } from '@/business/oil';
import type { PlatformStationTransaction } from '@/business/oil/apiTypes';
import { DetailHeader, LabelRows, Loaded, QVHeader, type ServerData, Text } from '@/common';

import { formatFullTime, formatTransactionAmount, transactionKinds } from '../transactions';

type TransactionDetailPageProps = {
  result: ServerData<PlatformStationTransaction>;
  /** Whether to show how many litres each card has paid for. Drivers see this, companies don't. */
  showsLitres?: boolean;
};

/**
 * Lists who paid and how much. With `showsLitres` a line reads like "20升  |  ¥150", otherwise just
 * the amount. An absent number leaves its place blank, and a single "-" stands for an empty list.
 */
function Payers({ detail, showsLitres }: { detail: PlatformStationTransaction; showsLitres?: boolean }) {
  const payers = detail.businessDetailVO?.detailAPPVOList ?? [];
  return (
    <View style={styles.payers}>
      <Text style={styles.title}>付款油卡</Text>
      {payers.map(({ entName, oilCount, writeOffAmount }, index) => (
        <View key={index} style={styles.payer}>
          <Text numberOfLines={1} style={styles.payerName}>
            {entName}
          </Text>
          <Text style={styles.payerText}>
            {showsLitres ? `${oilCount ?? ''}升  |  ¥${writeOffAmount ?? ''}` : ` ¥ ${writeOffAmount ?? ''}`}
          </Text>
        </View>
      ))}
      {payers.length ? null : <Text style={styles.payerText}>-</Text>}
    </View>
  );
}

/**
 * Adds the rows that depend on fields of `businessDetailVO`. If that object is absent, the fields
 * are undefined and the rows are still built, without values.
 */
function TypeSpecificRows({ detail }: { detail: PlatformStationTransaction }) {
  const { picUrl, backReason, refundTime, refundReason } = detail.businessDetailVO ?? {};
  switch (detail.businessType?.code) {
    // Without a `backReason`, `false` takes the place of that row in the list. The voucher row is
    // passed on in either case, but `Vouchers` is created only if there is a picture.
    case 1:
    case 2:
      return (
        <LabelRows
          rows={[['拨油凭证', picUrl && <Vouchers proof={picUrl} />], Boolean(backReason) && ['收回理由:', backReason]]}
        />
      );
    // Code 4 also gets the block of paying cards, because `showsPayers` covers it.
    case 4:
      return (
        <LabelRows
          rows={[
            ['退款时间:', formatFullTime(refundTime)],
            ['退款理由:', refundReason],
          ]}
        />
      );
    default:
      return null;
  }
}

/** All details of a transaction on an account for the platform's own stations. */
export function TransactionDetailPage({ result, showsLitres }: TransactionDetailPageProps) {
  // Falls back to 0 while there is no data or no type. The header is drawn in that state too, so a
  // code without an entry in `transactionKinds` gets the general title "详情". The amount is
  // likewise limited to codes 1 to 7.
  const code = result.data?.businessType?.code ?? 0;
  const kind = transactionKinds[code];
  const showsPayers = code === 3 || code === 4;
  return (
    <View style={styles.page}>
      <QVHeader title={kind?.title ?? '详情'} />
      <Loaded result={result}>
        {(detail) => (
          <ScrollView contentContainerStyle={styles.content}>
            <View style={styles.card}>
              <DetailHeader
                icon={kind?.icon}
                state={kind?.state}
                amount={code >= 1 && code <= 7 ? formatTransactionAmount(detail) : undefined}
                caption={kind?.caption}
              />
              {showsPayers && <Payers detail={detail} showsLitres={showsLitres} />}
              {kind ? <LabelRows rows={kind.toRows(detail)} /> : null}
              <TypeSpecificRows detail={detail} />
            </View>
          </ScrollView>
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
  card: { padding: px2dp(32), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  payers: {
    marginBottom: px2dp(16),
    paddingVertical: px2dp(24),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.border1,
  },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  payer: { flexDirection: 'row', gap: px2dp(20), marginTop: px2dp(16) },
  payerName: { flex: 1, fontSize: px2dp(28), color: Colors.text5 },
  payerText: { fontSize: px2dp(28), color: Colors.text5 },
});
