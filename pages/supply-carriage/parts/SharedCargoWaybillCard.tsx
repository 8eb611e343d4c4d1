/*
 * Adapts a waybill for shared cargo to the general `WaybillCard`. `toWaybill` supplies the field
 * names that the card and the general actions read, and `createActions` joins those actions with
 * the two for deposits. Which buttons appear is up to `getSharedCargoWaybillActions`, based on the
 * waybill and the options. The page in `routerFrom` changes some of the wording, and the callbacks
 * for refunds and for opening a waybill come from the parent.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { codeOf } from '@/app/utils';
import { ownershipLabels } from '@/business/vehicles/ownership';
import { getAllWaybillActions, hasRefusedReceipts, WaybillCard, waybillStateCodes } from '@/business/waybill';
import { type CardAction, QVTag, Text } from '@/common';

import { formatPayer, getSharedCargoWaybillActions, type SharedCargoWaybill } from '../sharedCargoWaybill';

type SharedCargoWaybillOptions = {
  /** The page that shows the card. The app returns to it after a report or a review. */
  routerFrom: 'SupplySharingSourceWaybillOrder' | 'SupplySharingSourceAndCarriageDetail';
  /**
   * Handed on with the other options to `getSharedCargoWaybillActions`, which picks the buttons.
   */
  canRefund: boolean;
  confirmRefund: (waybill: SharedCargoWaybill) => unknown;
  showRefund: (waybill: SharedCargoWaybill) => unknown;
  /** Only carriers can void a waybill. */
  canVoid?: boolean;
  /**
   * Receives the waybill as it was passed in, not the copy made by `toWaybill`.
   */
  openWaybill: (waybill: SharedCargoWaybill) => unknown;
};

/**
 * Finds the handler for each action name that applies to the waybill. A name is both the key in
 * `buttons` and, by default, the text on the button, so it can't be reworded in just one place.
 * `toWaybill` is defined further down, which works because this function runs only during
 * rendering.
 */
function createActions(
  waybill: SharedCargoWaybill,
  { routerFrom, ...options }: SharedCargoWaybillOptions,
): CardAction[] {
  // The deposit entries come last, so they would replace general actions of the same name. `as
  // const` keeps the variants as literal types instead of widening them to strings.
  const buttons = {
    ...getAllWaybillActions(toWaybill(waybill), routerFrom),
    退还订金: { variant: 'plain', onClick: () => options.confirmRefund(waybill) },
    退款详情: { variant: 'soft', onClick: () => options.showRefund(waybill) },
  } as const;
  const isPublisherWaybillsPage = routerFrom === 'SupplySharingSourceWaybillOrder';
  // On the publisher's page '运单轨迹' reads '查看轨迹', but the lookup still uses the original name.
  return getSharedCargoWaybillActions(waybill, options).map((action) => ({
    text: isPublisherWaybillsPage && action === '运单轨迹' ? '查看轨迹' : action,
    ...buttons[action],
  }));
}

/** Returns the waybill with the fields that the general waybill cards and reports expect. */
const toWaybill = (waybill: SharedCargoWaybill) => ({
  ...waybill,
  transportId: waybill.id,
  freightUnit: waybill.freightUnit?.code,
  createEnterpriseId: waybill.enterpriseId,
  totalFeightFee: waybill.amount, // sic
});

/**
 * Missing amounts appear as '--', while an amount of 0 is shown as it is. The fee gets a line of
 * its own, because `styles.fee` gives it the full width of the wrapping row.
 */
const SettlementSummary = ({ amount, isTax, serviceCost, servicefeePayer }: SharedCargoWaybill) => (
  <View style={styles.settlement}>
    <Text style={styles.label}>
      总运费：
      <Text style={styles.amount}>{`¥${amount ?? '--'}`}</Text>
    </Text>
    {isTax?.name ? <QVTag name={isTax.name} type={isTax.code === 1 ? 'blue' : 'default'} /> : null}
    <Text style={[styles.label, styles.fee]}>{`服务费：¥${serviceCost ?? '--'}${formatPayer(servicefeePayer)}`}</Text>
  </View>
);

/** A waybill for a cargo source, with its vehicle, driver, goods and freight, and buttons for the possible actions. */
export function SharedCargoWaybillCard({
  waybill,
  ...options
}: { waybill: SharedCargoWaybill } & SharedCargoWaybillOptions) {
  const { isTax, freightUnit, servicePercentStr, createrName } = waybill;
  const isPublisherWaybillsPage = options.routerFrom === 'SupplySharingSourceWaybillOrder';
  // A vehicle whose type has no label gets no ownership tag.
  const ownershipLabel = ownershipLabels[waybill.carCooperationType ?? 0];
  // `goodsName` and `packageName` follow the spread so that their placeholders replace empty
  // values. The total counts as unknown if the amount is missing, empty, 0 or '0'. `isTaxed` has
  // three states: undefined if the waybill has no `isTax`, and otherwise whether its code is 1.
  // The settlement lines appear only in the settled state.
  return (
    <WaybillCard
      waybill={{
        ...toWaybill(waybill),
        goodsName: waybill.goodsName || '--',
        packageName: waybill.packageName || '--',
      }}
      company={waybill.enterpriseName ?? ''}
      publisher={isPublisherWaybillsPage && createrName ? `发布人：${createrName}` : undefined}
      afterPlate={
        <>
          <View style={styles.tags}>
            {ownershipLabel ? (
              <QVTag
                name={isPublisherWaybillsPage ? ownershipLabel : `${ownershipLabel}车`}
                type={waybill.carCooperationType === 1 ? 'blue' : 'orange'}
              />
            ) : null}
            {waybill.bizCodes?.map((name) => (
              <QVTag key={name} name={name} />
            ))}
          </View>
          <Text style={styles.driver}>{waybill.driverName}</Text>
        </>
      }
      driverMobile={waybill.driverMobile}
      isTotalKnown={Boolean(waybill.amount) && waybill.amount !== '0'}
      price={`¥${waybill.freightDriverPer ?? '--'}/${freightUnit?.name ?? ''}`}
      isTaxed={isTax ? isTax.code === 1 : undefined}
      serviceFee={(servicePercentStr || '--') + formatPayer(waybill.servicefeePayer)}
      extraLines={
        codeOf(waybill.appWaybillStatus) === waybillStateCodes.settled ? <SettlementSummary {...waybill} /> : null
      }
      problem={hasRefusedReceipts(waybill) ? '回单拒绝' : undefined}
      actions={createActions(waybill, options)}
      onClick={() => options.openWaybill(waybill)}
      style={styles.card}
    />
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: px2dp(24), marginTop: px2dp(20) },
  // Leave room for one tag, even next to the longest name.
  tags: { flex: 1, minWidth: px2dp(140), flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(12) },
  driver: {
    flexShrink: 1,
    textAlign: 'right',
    fontSize: px2dp(28),
    lineHeight: px2dp(40),
    fontWeight: 'bold',
    color: Colors.text5,
  },
  settlement: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: px2dp(16),
    rowGap: px2dp(8),
    padding: px2dp(16),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  label: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  amount: { fontWeight: 'bold', color: Colors.danger4 },
  fee: { flexBasis: '100%' },
});
