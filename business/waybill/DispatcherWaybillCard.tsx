/*
 * Maps a dispatcher's waybill to the props of the shared `WaybillCard`. Labels and badges are
 * looked up by code, and `getDispatcherButtons` derives further props from the waybill and the
 * remaining options. A tap on the card opens the detail page with both the id and the whole
 * waybill.
 */
import { StyleSheet } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { codeOf } from '@/app/utils';
import { QVTag, Text, useUnits } from '@/common';

import { ownershipLabels } from '../vehicles/ownership';

import { hasRefusedReceipts, waybillTypeBadges, waybillTypeCodes } from './codes';
import { type DispatcherCardOptions, getDispatcherButtons } from './getDispatcherButtons';
import type { DispatcherWaybill } from './waybill';
import { WaybillCard } from './WaybillCard';

/**
 * Returns undefined for an ordinary waybill. Otherwise a missing percentage becomes "--", and the
 * payer is added only if it has a code: "5%" with a payer named "货主" gives "5%(货主付)".
 */
function formatServiceFee({ waybillType, servicePercentStr, servicefeePayer }: DispatcherWaybill) {
  if (waybillType === waybillTypeCodes.ordinary) return undefined;
  const payer = servicefeePayer?.code ? `(${servicefeePayer.name ?? ''}付)` : '';
  return (servicePercentStr || '--') + payer;
}

/** A waybill in a dispatcher's list, with everything that the dispatcher can do with it. */
export function DispatcherWaybillCard({ waybill, ...options }: { waybill: DispatcherWaybill } & DispatcherCardOptions) {
  const { unitNameOf } = useUnits();
  // A unit price that is missing, zero or not numeric is displayed as "-". A missing `isTax` is
  // passed on as undefined instead of false, which keeps unknown apart from untaxed.
  const { transportId, driverName, freightConsignorPer: unitPrice, isTax, waybillType = 0 } = waybill;
  // The fallback 0 has no entry in the labels, so a vehicle without a cooperation type gets no
  // tag.
  const ownershipLabel = ownershipLabels[waybill.carCooperationType ?? 0];
  return (
    <WaybillCard
      waybill={waybill}
      typeBadge={waybillTypeBadges[waybillType]}
      afterPlate={
        <>
          {ownershipLabel ? <QVTag name={ownershipLabel} /> : null}
          <Text numberOfLines={1} style={styles.driver}>
            {driverName}
          </Text>
        </>
      }
      driverMobile={waybill.driverMobile}
      price={`${Number(unitPrice) ? unitPrice : '-'}元/${unitNameOf(waybill.freightUnit)}`}
      isTaxed={isTax ? codeOf(isTax) === 1 : undefined}
      serviceFee={formatServiceFee(waybill)}
      problem={hasRefusedReceipts(waybill) ? '回单拒绝' : undefined}
      {...getDispatcherButtons(waybill, options)}
      onClick={() => goTo('TrandsportOrderDetail', { transportId, routerFrom: 'TransportOrderMain', row: waybill })}
    />
  );
}

const styles = StyleSheet.create({
  driver: { flexShrink: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
