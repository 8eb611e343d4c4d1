/*
 * Turns the action names that `dispatcherActions` offers for a waybill into the props of
 * `WaybillButtons`. The name is the key that joins everything: it is the button's text, finds its
 * look in `looks` and its handler in what `deedsOf` returns. "更多" has no handler and becomes the
 * menu instead. Building the props opens nothing; navigation and requests start when a handler is
 * called.
 */
import { StyleSheet } from 'react-native';

import { goTo, goToNamed } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { codeOf } from '../data/codeOf';
import { QVToolTip } from '../layers/QVToolTip';

import { type DispatcherAction, dispatcherActions } from './dispatcherActions';
import type { DispatcherWaybill } from './DispatcherWaybillCard';
import type { Opener } from './openers';
import { openReport } from './openReport';
import type { WaybillAction, WaybillButtonsProps } from './WaybillButtons';

export type DispatcherWork = {
  /** The route to which the opened screens return. */
  routerFrom: Opener;
  /** Holders of the right "freight:update" change the freight from here. */
  mayChangeFreight?: boolean;
  /** Offers for every waybill what an ordinary one has, whatever its type. */
  ignoresType?: boolean;
  /** Asks the screen to have the waybill voided, see `VoidWaybillBox`. */
  onVoid: (transportId: string) => void;
};

/**
 * Names left out here, the reports and the receipt actions, fall back to "main".
 */
const looks: Partial<Record<DispatcherAction, WaybillAction['look']>> = {
  改单: 'soft',
  改运费: 'soft',
  运单轨迹: 'soft',
  作废: 'warning',
};

function deedsOf(waybill: DispatcherWaybill, { routerFrom, onVoid }: DispatcherWork) {
  const { transportId, carNo, freightUnit, createEnterpriseId: enterpriseId } = waybill;
  const state = codeOf(waybill.status);
  // Both report buttons share this, because `openReport` asks the platform which report is due;
  // the form that opens can differ from the button's name.
  const report = () => openReport(waybill, routerFrom);
  // `dispatcherActions` offers the review in states 3 and 4 alone, so type 1 goes with "审核回单" and
  // type 2 with "查看回单".
  const receipts = { transportId, type: state === 3 ? 1 : 2, freightUnit: freightUnit ?? undefined, routerFrom };
  const review = () => goTo('TransportReview', { ...receipts, enterType: 'edit' });
  return {
    改单: () => goTo('TransportUpdate', { routerFrom, transportId }),
    改运费: () => goTo('ModifyFreight', { routerFrom, transportId }),
    作废: () => onVoid(transportId),
    运单轨迹: () => goToNamed('SupplySharingSourceTransportTrajectory', { carNo, transportId, enterpriseId }),
    装货报备: report,
    卸货报备: report,
    审核回单: review,
    查看回单: review,
  };
}

/** The buttons for everything that a dispatcher can do with a waybill. */
export function dispatcherButtons(waybill: DispatcherWaybill, work: DispatcherWork): WaybillButtonsProps {
  const deeds = deedsOf(waybill, work);
  // Only the choice of buttons sees the changed type; the handlers above keep the real waybill. A
  // type 2 waybill in state 1 would get just "装货报备"; with `ignoresType` and no freight right it
  // gets "改单", "作废", "运单轨迹" and "装货报备".
  const typed = work.ignoresType ? { ...waybill, waybillType: 1 } : waybill;
  const offered = dispatcherActions(typed, Boolean(work.mayChangeFreight));
  // Hands the handler to `choose` rather than running it, so the tooltip decides when it runs.
  const more = (choose: (then: () => unknown) => void) =>
    (['改单', '作废'] as const).map((name) => (
      <Touchable key={name} accessibilityRole="button" onPress={() => choose(deeds[name])} style={styles.entry}>
        <Text style={styles.entryText}>{name}</Text>
      </Touchable>
    ));
  return {
    menu: offered.includes('更多') ? (
      <QVToolTip label="更多" width={px2dp(200)} content={more}>
        <Text style={styles.more}>更多</Text>
      </QVToolTip>
    ) : undefined,
    actions: offered.flatMap((text) =>
      text === '更多' ? [] : [{ text, look: looks[text] ?? 'main', onClick: deeds[text] }],
    ),
  };
}

const styles = StyleSheet.create({
  more: { paddingRight: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(72), color: Colors.text4 },
  entry: { height: px2dp(80), alignItems: 'center', justifyContent: 'center' },
  entryText: { fontSize: px2dp(28), color: Colors.text1 },
});
