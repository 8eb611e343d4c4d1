/*
 * Renders three sheets for one order and leaves it to the parent to decide which is open. The
 * parent holds a single sheet name and each sheet compares it with its own, so at most one is
 * visible and `undefined` hides them all. The sheets share one close callback.
 */
import { CustInfoModal } from '@/business/freight';
import { InfoSheet } from '@/common';

import { formatTotalWeight, type Order } from '../orders';

import type { OrderSheetName } from './OrderCards';

/**
 * In the owner sheet, `custType` 2 gives the tag 企业, other values give 个人, and a missing or zero
 * one gives no tag.
 */
type OrderSheetsProps = { order: Order; visibleSheet?: OrderSheetName; onClose: () => void };

/** The sheets with the linked contract, the cargo owner and the customer's contacts. */
export const OrderSheets = ({ order, visibleSheet, onClose }: OrderSheetsProps) => (
  <>
    <InfoSheet
      visible={visibleSheet === 'contractVisible'}
      onClose={onClose}
      title="关联合同信息"
      header={{ name: order.contractName, subtitle: '合同' }}
      rows={[
        ['起点', order.startAddress, '--'],
        ['终点', order.endAddress, '--'],
        ['货物名称', order.goodsName, '--'],
        ['总货量', formatTotalWeight(order.weightTotal)],
      ]}
    />
    <InfoSheet
      visible={visibleSheet === 'ownerVisible'}
      onClose={onClose}
      title="货主信息"
      header={{ name: order.custName, tag: order.custType ? (order.custType === 2 ? '企业' : '个人') : undefined }}
      rows={[
        ['业务联系人', order.businessName, '--'],
        ['联系方式', order.businessMobile, '--'],
      ]}
    />
    <CustInfoModal visible={visibleSheet === 'kehuVisible'} onClose={onClose} detail={order} />
  </>
);
