import { codeOf } from '@/app/utils';
import { formatLossTerms } from '@/business/freight';
import { type DriverWaybill, isFromSource } from '@/business/waybill';
import { hasAmount, LabelRows, useUnitLabelGetter } from '@/common';

import type { WaybillDetail } from '../apiTypes';

import { Card } from './Card';

type WaybillFreightCardProps = {
  title: string;
  details: WaybillDetail;
  extraFreightTerms?: Pick<DriverWaybill, 'freightDriverPer' | 'oilCardAmountType'>;
  isDriver: boolean;
};

/**
 * The price that the cargo owner pays, with the part that is paid onto a fuel card, the fees and the loss terms.
 * Drivers see their own price.
 */
export function WaybillFreightCard({ title, details, extraFreightTerms, isDriver }: WaybillFreightCardProps) {
  const getUnitLabel = useUnitLabelGetter();
  const { isTax, totalFeightFee, oilCardMoney } = details;
  const { freightDriverPer, oilCardAmountType } = { ...extraFreightTerms, ...details };
  const isPercentage = codeOf(oilCardAmountType) === 2;
  const showsFuelCardAmount = Boolean(extraFreightTerms ?? oilCardAmountType) || !hasAmount(oilCardMoney);
  const hasCargoSource = isFromSource(details);
  // The cargo owner pays the company, which pays its driver a different price, unless the driver has taken the source
  // directly.
  const showsDriverPrice = isDriver && (!hasCargoSource || hasAmount(freightDriverPer));
  const unitPrice = showsDriverPrice ? freightDriverPer : details.freightConsignorPer;
  const taxText = isTax === 1 ? ' (含税)' : ' (不含税)';
  return (
    <Card title={title}>
      <LabelRows
        rows={[
          [
            hasCargoSource || isDriver ? '运费单价' : '运费 (货主)',
            hasAmount(unitPrice)
              ? `${unitPrice} 元/${getUnitLabel(details.freightUnit)}${isDriver && !hasCargoSource ? '' : taxText}`
              : '',
          ],
          ['总运费', hasAmount(totalFeightFee) ? `${totalFeightFee} 元` : ''],
          details.isDaijie !== undefined && ['司机代结运费', details.isDaijie === 1 ? '是' : '否'],
          ['应收油卡', showsFuelCardAmount && `${oilCardMoney || 0}${isPercentage ? '%' : '元'}`],
          ['提/送货费', `${details.goodsCostMoney || 0}元`],
          ['信息费', details.messageCost ? `${details.messageCost}元` : '', '无'],
          ['损耗免赔', formatLossTerms(details, getUnitLabel, ['，', '，'])],
        ]}
      />
    </Card>
  );
}
