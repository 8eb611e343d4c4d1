import { CustInfoModal } from '@/business/freight';
import { InfoSheet } from '@/common';

import { type Order, totalText } from '../orders';

import type { OrderSheet } from './OrderCards';

type OrderSheetsProps = { order: Order; open?: OrderSheet; onClose: () => void };

/** The sheets with the linked contract, the cargo owner and the customer's contacts. */
export const OrderSheets = ({ order, open, onClose }: OrderSheetsProps) => (
  <>
    <InfoSheet
      visible={open === 'contractVisible'}
      onClose={onClose}
      title="关联合同信息"
      header={{ name: order.contractName, subtitle: '合同' }}
      rows={[
        ['起点', order.startAddress, '--'],
        ['终点', order.endAddress, '--'],
        ['货物名称', order.goodsName, '--'],
        ['总货量', totalText(order.weightTotal)],
      ]}
    />
    <InfoSheet
      visible={open === 'ownerVisible'}
      onClose={onClose}
      title="货主信息"
      header={{ name: order.custName, tag: order.custType ? (order.custType === 2 ? '企业' : '个人') : undefined }}
      rows={[
        ['业务联系人', order.businessName, '--'],
        ['联系方式', order.businessMobile, '--'],
      ]}
    />
    <CustInfoModal visible={open === 'kehuVisible'} onClose={onClose} detail={order} />
  </>
);
