import { StyleSheet, View } from 'react-native';

import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { AddressKind } from '@/business/freight';
import {
  AnnexFields,
  FieldTitle,
  isUnweighedGoods,
  netWeightLabelOf,
  NumberField,
  PlaceHeader,
  VoucherField,
  WeightFields,
  weightUnitNameOf,
} from '@/business/receipt';
import { LabelRows, useUnits } from '@/common';

import { ReceiptInfoList } from './ReceiptInfoList';
import { ReportTime } from './ReportTime';
import type { ReviewPoint } from './review';
import { Thumbnails } from './Thumbnails';

export type ReviewMode = 'view' | 'review' | 'edit';

type ReviewTickCardProps = {
  point: ReviewPoint;
  kind: AddressKind;
  index: number;
  /**
   * In "review", the reviewer can correct the report before deciding on it. In "edit", the vouchers can be changed,
   * too.
   */
  mode: ReviewMode;
  isWeighing?: number;
  /**
   * Whether to show vouchers, as in all reports for cargo sources. Other reports have the photos and values that the
   * platform asks for.
   */
  showsVouchers: boolean;
  onChange: (change: ReviewPoint) => void;
  /**
   * Called before photos are taken. `itemIndex` is the index of the item in the report that the photos are for.
   * Vouchers have none.
   */
  onBeforeAddPhotos: (itemIndex?: number) => void;
};

function TimeAndWeightRows({ point }: { point: ReviewPoint }) {
  const unit = weightUnitNameOf(point.weightUnit);
  const formatWeight = (value: ReviewPoint['netWeight']) => (value ? `${value} ${unit}` : '');
  const isWeighed = !isUnweighedGoods(point);
  return (
    <LabelRows
      rows={[
        ['报备时间', point.createTime],
        isWeighed && ['毛重', formatWeight(point.roughWeight)],
        isWeighed && ['皮重', formatWeight(point.tarWeight)],
        [netWeightLabelOf(point.weightUnit) ?? '净重', formatWeight(point.netWeight)],
      ]}
    />
  );
}

/** A report about one place, which can be viewed or corrected. */
export function ReviewTickCard({
  point,
  kind,
  index,
  mode,
  showsVouchers,
  onChange,
  onBeforeAddPhotos,
  ...props
}: ReviewTickCardProps) {
  useUnits();
  const { fileUrl, weightUnit, annexBusinessRelationList: items } = point;
  const isEditable = mode !== 'view';

  function changeWeights(change: ReviewPoint) {
    if (change.tarWeight !== undefined && Number(change.netWeight) < 0) return tip('毛重不可小于皮重');
    onChange(change);
  }
  function renderVouchersOrAnnex() {
    if (showsVouchers && mode === 'edit') {
      return (
        <VoucherField
          fileUrl={fileUrl}
          onChange={(files) => onChange({ fileUrl: files })}
          onBeforeAddPhotos={onBeforeAddPhotos}
          {...props}
        />
      );
    }
    if (showsVouchers) {
      return (
        <View>
          <FieldTitle title="凭证" />
          <Thumbnails fileUrl={fileUrl} emptyText="暂无回单信息" />
        </View>
      );
    }
    if (!isEditable) return <ReceiptInfoList details={items} />;
    return (
      <AnnexFields
        items={items}
        onChange={(annexBusinessRelationList) => onChange({ annexBusinessRelationList })}
        onBeforeAddPhotos={onBeforeAddPhotos}
      />
    );
  }

  return (
    <View style={styles.card}>
      <PlaceHeader type={kind} index={index} address={point.addr} />
      {isEditable ? (
        <>
          <ReportTime value={point.createTime} onChange={(createTime) => onChange({ createTime })} />
          {isUnweighedGoods(point) ? (
            <NumberField
              label={netWeightLabelOf(weightUnit)}
              unit={weightUnitNameOf(weightUnit)}
              value={point.netWeight}
              onChange={(netWeight) => onChange({ netWeight })}
            />
          ) : (
            <WeightFields
              card={point}
              requirements={{ isWeighing: props.isWeighing, weightUnit: weightUnit ?? undefined }}
              onChange={changeWeights}
            />
          )}
        </>
      ) : (
        <TimeAndWeightRows point={point} />
      )}
      {renderVouchersOrAnnex()}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: px2dp(24),
    marginTop: px2dp(24),
    marginHorizontal: px2dp(24),
    // Leave room for three photos in a row.
    paddingHorizontal: px2dp(24),
    paddingBottom: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
});
