import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { InfoSheet, QVTag, Text } from '@/common';
import { CustInfoModal } from '@/common/freight';

import { type Order, totalText } from '../orders';

import type { OrderSheet } from './OrderCards';

type OrderSheetsProps = { order: Order; open?: OrderSheet; onClose: () => void };

/** The linked contract, the owner of the goods and the customer's people, each when asked for. */
export const OrderSheets = ({ order, open, onClose }: OrderSheetsProps) => (
  <>
    <InfoSheet
      visible={open === 'contractVisible'}
      onClose={onClose}
      title="关联合同信息"
      rows={[
        ['合同', order.contractName, '--'],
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
      rows={[
        ['货主', <Owner key="owner" order={order} />],
        ['业务联系人', order.businessName, '--'],
        ['联系方式', order.businessMobile, '--'],
      ]}
    />
    <CustInfoModal visible={open === 'kehuVisible'} onClose={onClose} detail={order} />
  </>
);

const Owner = ({ order: { custName, custType } }: { order: Order }) => (
  <View style={styles.owner}>
    <Text style={styles.name}>{custName || '--'}</Text>
    {custType ? <QVTag name={custType === 2 ? '企业' : '个人'} type="blue" /> : null}
  </View>
);

const styles = StyleSheet.create({
  owner: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  name: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: Colors.text5 },
});
