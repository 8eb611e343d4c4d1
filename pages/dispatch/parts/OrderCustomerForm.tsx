import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { CustTypeTag } from '@/business/freight';
import { FormInput, LabelRows, Text, TextInput, Touchable } from '@/common';
import { Picture } from '@/images';

import type { OrderForm } from '../editing';

type OrderCustomerFormProps = {
  detail: OrderForm;
  onChange: (change: Partial<OrderForm>) => void;
  onClear: () => void;
};

const choose = () => goTo('ChangeCustInfo');

/** The customer of an order: one of the company's customers, or a name and a contact that the user types. */
export function OrderCustomerForm({ detail, onChange, onClear }: OrderCustomerFormProps) {
  const { custId, custType, custName, businessName, businessMobile } = detail;
  return (
    <View style={styles.form}>
      <View style={styles.line}>
        <Text style={styles.label}>客户名</Text>
        {custId ? (
          <>
            <Touchable accessibilityRole="button" onPress={choose} style={styles.chosen}>
              {custType ? <CustTypeTag type={custType} /> : null}
              <Text numberOfLines={1} style={styles.name}>
                {custName}
              </Text>
            </Touchable>
            <Touchable accessibilityLabel="清除客户" hitSlop={10} onPress={onClear}>
              <Picture name="iconClearGray" size={px2dp(32)} />
            </Touchable>
          </>
        ) : (
          <>
            <TextInput
              accessibilityLabel="客户名"
              value={custName ?? ''}
              onChangeText={(typed) => onChange({ custName: typed })}
              placeholder="请选择"
              placeholderTextColor={Colors.text2}
              style={styles.input}
            />
            <Picture name="iconEditLightGray" size={12} />
          </>
        )}
        <Text style={styles.bar}>|</Text>
        <Touchable accessibilityRole="button" hitSlop={10} onPress={choose}>
          <Text style={styles.link}>选择客户</Text>
        </Touchable>
      </View>
      {custId ? (
        <LabelRows
          style={styles.rows}
          rows={[
            ['业务联系人', businessName],
            ['业务联系电话', businessMobile],
          ]}
        />
      ) : (
        <>
          <FormInput
            label="业务联系人"
            value={businessName ?? ''}
            onChange={(typed) => onChange({ businessName: typed })}
            iconVisible
            icon={{ picture: 'iconEditLightGray' }}
            labelWidth={styles.labelWidth}
            style={styles.row}
          />
          <FormInput
            label="业务联系电话"
            keyboardType="number-pad"
            value={businessMobile ?? ''}
            onChange={(typed) => onChange({ businessMobile: typed })}
            iconVisible
            icon={{ picture: 'iconEditLightGray' }}
            labelWidth={styles.labelWidth}
            style={styles.row}
          />
        </>
      )}
    </View>
  );
}

const text = { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 };
const styles = StyleSheet.create({
  form: { backgroundColor: Colors.fill1 },
  line: {
    height: px2dp(104),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  label: text,
  chosen: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px2dp(8) },
  name: { ...text, flexShrink: 1 },
  input: { ...text, flex: 1, minWidth: 0, height: px2dp(100), textAlign: 'right' },
  bar: { color: Colors.text2 },
  link: { ...text, color: Colors.primary4 },
  rows: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(8) },
  row: { paddingHorizontal: px2dp(32) },
  labelWidth: { width: px2dp(220) },
});
