import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { TransportContract } from '@/business/contracts/apiTypes';
import { Text, TextInput, Touchable } from '@/common';
import { Picture } from '@/images';
import { Icon } from '@/ui-kit';

import type { RouteEndpoint } from '../contract';

type ContractAddressRowProps = {
  routeEndpoint: RouteEndpoint;
  detail: TransportContract;
  /** Whether places are selected on the map. */
  curVersionCode: boolean;
  /** Opens the region picker, or the map. */
  changeAddressVisible: () => unknown;
  /** Opens the customer's addresses. */
  toSelectAddress: () => unknown;
  onStreetChange: (street: string) => void;
};

/** The place where a contract's goods are loaded or unloaded. */
export function ContractAddressRow({ routeEndpoint, detail, curVersionCode, ...props }: ContractAddressRowProps) {
  const isStart = routeEndpoint === 'From';
  const region = detail[`city${routeEndpoint}`]
    ? [detail[`province${routeEndpoint}`], detail[`city${routeEndpoint}`], detail[`district${routeEndpoint}`]].join('')
    : '';
  const alias = detail[`addressDetails${routeEndpoint}Alias`];
  const addressBookColor = detail.custId ? Colors.primary4 : Colors.text3;
  return (
    <View style={styles.row}>
      <Picture name={isStart ? 'iconZhuang' : 'iconXie'} size={px2dp(44)} style={styles.icon} />
      <View style={styles.place}>
        <Touchable accessibilityRole="button" onPress={props.changeAddressVisible}>
          <Text style={[styles.region, !region && styles.placeholder]}>
            <Text style={styles.requiredMark}>*</Text>
            {region || `请选择${isStart ? '发' : '卸'}货省/市/区`}
          </Text>
          {curVersionCode && alias ? <Text style={styles.alias}>{alias}</Text> : null}
        </Touchable>
        {curVersionCode ? null : (
          <TextInput
            accessibilityLabel={isStart ? '装货详细地址' : '卸货详细地址'}
            placeholder="请输入详细地址"
            placeholderTextColor={Colors.text2}
            value={detail[`addressDetails${routeEndpoint}`] ?? ''}
            onChangeText={props.onStreetChange}
            style={styles.input}
          />
        )}
      </View>
      {curVersionCode ? (
        <Picture name="iconRightGray02" size={px2dp(24)} />
      ) : (
        <Touchable accessibilityRole="button" onPress={props.toSelectAddress} style={styles.addressBook}>
          <Icon name="qvor-icon-address-book" size={40} color={addressBookColor} />
          <Text style={[styles.addressBookText, { color: addressBookColor }]}>客户地址</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: px2dp(144),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  icon: { marginRight: px2dp(20) },
  place: { flex: 1, paddingVertical: px2dp(16) },
  region: { paddingVertical: px2dp(8), fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  placeholder: { color: Colors.text2 },
  requiredMark: { color: Colors.danger4 },
  alias: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  input: { height: px2dp(60), fontSize: px2dp(28), color: Colors.text5 },
  addressBook: {
    alignItems: 'center',
    gap: px2dp(4),
    marginLeft: px2dp(16),
    paddingLeft: px2dp(24),
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: Colors.border2,
  },
  addressBookText: { fontSize: px2dp(24), lineHeight: px2dp(34) },
});
