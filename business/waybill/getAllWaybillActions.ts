/*
 * Builds a lookup from button name to style and tap handler, covering every action whatever the
 * waybill's state. Nothing runs until a tap: the handlers then navigate with goTo, open the due
 * report form or ask for confirmation before voiding. getDispatcherActionNames separately picks
 * the names to offer, and getDispatcherButtons joins the two.
 */
import { goTo } from '@/app/navigation';
import { type CardAction } from '@/common';

import type { NextStep } from './codes';
import { confirmVoiding } from './confirmVoiding';
import { openDueReportForm } from './openDueReportForm';
import { type OpenerRoute, submitterRoleOf } from './openers';
import type { Waybill } from './waybill';

/** What users who manage a waybill can do with it. Each list decides which buttons it offers. */
export type WaybillAction = '改单' | '改运费' | '作废' | '运单轨迹' | NextStep;

type ManagedWaybill = Waybill & { loadingStatus?: number; createEnterpriseId?: string };

/** Returns the variant and the action of each button for a waybill. The opened pages return to `routerFrom`. */
export function getAllWaybillActions(
  waybill: ManagedWaybill,
  routerFrom: OpenerRoute,
): Record<WaybillAction, Omit<CardAction, 'text'>> {
  const { transportId, carNo = '', createTime, createEnterpriseId: enterpriseId } = waybill;
  const freightUnit = waybill.freightUnit ?? undefined;
  const formParams = { transportId, carNo, createTime, routerFrom };
  // Shared by 装货报备 and 卸货报备: the handler passes the whole waybill, so the name of the tapped
  // button does not influence which form opens.
  const reportAction = { variant: 'main', onClick: () => openDueReportForm(waybill, routerFrom) } as const;
  // 审核回单 passes type 1 and 查看回单 type 2. enterType is 'edit' except when 审核回单 is opened from a
  // route whose submitter role is 'publisher', which gives 'add'.
  const createReviewAction = (type: number, enterType = 'edit') =>
    ({
      variant: 'main',
      onClick: () => goTo('TransportReview', { ...formParams, type, enterType, freightUnit }),
    }) as const;
  return {
    改单: { variant: 'soft', onClick: () => goTo('TransportUpdate', formParams) },
    改运费: { variant: 'soft', onClick: () => goTo('ModifyFreight', formParams) },
    作废: { variant: 'warning', onClick: () => confirmVoiding(transportId) },
    运单轨迹: {
      variant: 'soft',
      onClick: () => goTo('SupplySharingSourceTransportTrajectory', { carNo, transportId, enterpriseId }),
    },
    装货报备: reportAction,
    卸货报备: reportAction,
    审核回单: createReviewAction(1, submitterRoleOf(routerFrom) === 'publisher' ? 'add' : 'edit'),
    查看回单: createReviewAction(2),
  };
}
