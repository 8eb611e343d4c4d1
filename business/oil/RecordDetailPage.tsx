import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import {
  DetailHeader,
  fileUrlOf,
  type LabelRow,
  LabelRows,
  Loaded,
  QVHeader,
  QVImage,
  QVImageViewer,
  type ServerData,
  StatRow,
  Text,
  toFileIds,
  useHeaderInsetStyle,
} from '@/common';
import { thumbnailUrlOf } from '@/common/upload/files';
import { Picture, type PictureName } from '@/images';

/** A settlement cycle of a rebate. */
export type RebateCycle = {
  startTime?: string;
  endTime?: string;
  rebate?: Amount;
  verificationMoney?: Amount;
  settleMoney?: Amount;
};

/** The content of a record's page, from top to bottom. */
export type RecordDetails = {
  icon?: PictureName;
  state?: string;
  amount?: Amount;
  caption?: string;
  /** The record's key figures, shown side by side. */
  stats?: readonly (readonly [label: string, value: string])[];
  /** The cards that the payment was charged to. */
  payers?: readonly { entName?: string; writeOffAmount?: Amount }[] | null;
  rows: readonly (LabelRow | false)[];
  rebateCycles?: readonly RebateCycle[] | null;
  /** The vouchers' file ids, joined into one string. If undefined, the row with the vouchers is hidden. */
  proof?: string | null;
  proofLabel?: string;
  /** When the operation was done, and by whom; shown below everything else. */
  footerRows?: readonly LabelRow[];
  /** Remarks, and the reasons why something was recalled or rejected, each under its own label. */
  notes?: readonly (readonly [label: string, note?: string] | false)[];
};

/** Thumbnails of the files whose ids are listed in `proof`. Tapping a thumbnail opens the files full-screen. */
export function Vouchers({ proof }: { proof: string }) {
  const [openedIndex, setOpenedIndex] = useState<number>();
  const fileIds = toFileIds(proof);
  return (
    <View style={styles.vouchers}>
      {fileIds.map((fileId, index) => (
        <QVImage
          key={fileId}
          source={{ uri: thumbnailUrlOf(fileId, 100) }}
          width={px2dp(110)}
          height={px2dp(110)}
          onClick={() => setOpenedIndex(index)}
        />
      ))}
      <QVImageViewer
        visible={openedIndex !== undefined}
        index={openedIndex}
        closeIcon
        imageUrls={fileIds.map((fileId) => ({ url: fileUrlOf(fileId) }))}
        onClose={() => setOpenedIndex(undefined)}
      />
    </View>
  );
}

const toCycleRows = ({ startTime, endTime, ...cycle }: RebateCycle, index: number): LabelRow[] => [
  [`返利周期${index + 1}`, startTime && `${startTime}\n - ${endTime ?? ''}`],
  ['油惠详情', `周期结算时，消费金额返利 ${cycle.rebate || '-'}%`],
  ['加油总金额(元)', cycle.verificationMoney],
  ['返利金额(元)', cycle.settleMoney],
];

const RecordCard = ({
  icon,
  stats,
  payers,
  rows,
  rebateCycles,
  proof,
  proofLabel = '拨油凭证',
  footerRows,
  notes = [],
  ...headerProps
}: RecordDetails) => (
  <View style={[styles.card, icon && styles.belowBadge]}>
    {icon ? (
      <View style={styles.badge}>
        <Picture name={icon} size={px2dp(96)} />
      </View>
    ) : null}
    <DetailHeader {...headerProps} amountStyle={styles.amount} stateStyle={styles.state} />
    {stats ? (
      <View style={styles.stats}>
        <StatRow labelsFirst stats={stats} />
      </View>
    ) : null}
    {payers ? (
      <View style={styles.block}>
        <Text style={styles.heading}>付款油卡</Text>
        <LabelRows rows={payers.map(({ entName = '', writeOffAmount }) => [entName, ` ¥ ${writeOffAmount ?? ''}`])} />
      </View>
    ) : null}
    <LabelRows rows={rows} />
    {rebateCycles?.map((cycle, index) => (
      <LabelRows key={index} rows={toCycleRows(cycle, index)} style={styles.block} />
    ))}
    {proof === undefined ? null : <LabelRows rows={[[proofLabel, proof && <Vouchers proof={proof} />]]} />}
    {footerRows ? <LabelRows rows={footerRows} style={styles.block} /> : null}
    {notes.map(
      (note) =>
        note && (
          <View key={note[0]} style={[styles.block, styles.note]}>
            <Picture name="iconWaringGray" size={px2dp(32)} />
            <Text style={styles.noteText}>{`${note[0]} ${note[1] || '-'}`}</Text>
          </View>
        ),
    )}
  </View>
);

type RecordDetailPageProps<Data> = {
  /**
   * Must be a function if the title depends on the record's state, because the state may have changed since the list
   * was loaded.
   */
  title: string | ((data?: Data) => string);
  result: ServerData<Data>;
  toDetails: (data: Data) => RecordDetails;
  /** Actions for the record, shown below it. */
  renderFooter?: (data: Data) => ReactNode;
};

/** A page with all details of one account record. */
export function RecordDetailPage<Data>({ title, result, toDetails, renderFooter }: RecordDetailPageProps<Data>) {
  const insetStyle = useHeaderInsetStyle();
  return (
    <View style={[styles.page, insetStyle]}>
      <QVHeader title={typeof title === 'string' ? title : title(result.data)} style={styles.header} />
      <Loaded result={result}>
        {(data) => (
          <>
            <ScrollView contentContainerStyle={styles.content}>
              <RecordCard {...toDetails(data)} />
            </ScrollView>
            {renderFooter?.(data)}
          </>
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  header: { borderBottomWidth: 0, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
  card: { padding: px2dp(32), paddingTop: 0, borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  belowBadge: { marginTop: px2dp(64) },
  badge: {
    alignSelf: 'center',
    marginTop: px2dp(-64),
    marginBottom: px2dp(-32),
    padding: px2dp(16),
    borderRadius: px2dp(64),
    backgroundColor: Colors.fill1,
  },
  state: { fontWeight: 'bold', color: Colors.text6 },
  amount: { fontWeight: 'bold' },
  stats: { marginTop: px2dp(-16), marginBottom: px2dp(16) },
  block: {
    marginTop: px2dp(16),
    paddingTop: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  heading: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  vouchers: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: px2dp(16) },
  note: { flexDirection: 'row', gap: px2dp(12) },
  noteText: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
