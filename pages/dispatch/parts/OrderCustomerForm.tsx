/*
 * Shows the customer part of an order form in one of two modes, chosen by custId. With an id the
 * customer is a selected one, and name and contact are only displayed; without one they are
 * inputs. The component keeps no state: typing sends a partial change with one field to onChange,
 * and the parent passes the merged form back as detail. The customer list can be opened in both
 * modes.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { CustTypeTag } from '@/business/freight';
import { FormInput, LabelRows, Text, TextInput, Touchable } from '@/common';
import { Picture } from '@/images';

import type { OrderForm } from '../orderForm';

type OrderCustomerFormProps = {
  detail: OrderForm;
  onChange: (change: Partial<OrderForm>) => void;
  /**
   * Expected to remove custId from the form, since the inputs return only when the id is gone.
   */
  onClear: () => void;
};

/**
 * Passes no parameters and no callback, so a choice made there shows up here only as a changed
 * detail.
 */
const openCustomerList = () => goTo('ChangeCustInfo');

/** The customer of an order: one of the company's customers, or a name and a contact that the user types. */
export function OrderCustomerForm({ detail, onChange, onClear }: OrderCustomerFormProps) {
  // A truthy custId is the single switch between the modes, used for the name row and again for
  // the contact rows. A typed name alone therefore never counts as a selected customer. The type
  // tag appears only beside a selected customer whose type is known.
  const { custId, custType, custName, businessName, businessMobile } = detail;
  // In the typing mode, empty values are turned into '' because a text input without a value is
  // uncontrolled and would keep its old text after the form has been emptied. Typing a name does
  // not touch the contact fields, as each input sends its own field only. In the selected mode a
  // tap on the name opens the list, and the cross beside it calls onClear.
  return (
    <View style={styles.form}>
      <View style={styles.customerRow}>
        <Text style={styles.label}>客户名</Text>
        {custId ? (
          <>
            <Touchable accessibilityRole="button" onPress={openCustomerList} style={styles.selectedCustomer}>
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
              onChangeText={(text) => onChange({ custName: text })}
              placeholder="请选择"
              style={styles.input}
            />
            <Picture name="iconEditLightGray" size={12} />
          </>
        )}
        <Text style={styles.separator}>|</Text>
        <Touchable accessibilityRole="button" hitSlop={10} onPress={openCustomerList}>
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
            onChange={(text) => onChange({ businessName: text })}
            iconVisible
            icon={{ picture: 'iconEditLightGray' }}
            labelWidth={styles.labelWidth}
            style={styles.row}
          />
          <FormInput
            label="业务联系电话"
            keyboardType="number-pad"
            value={businessMobile ?? ''}
            onChange={(text) => onChange({ businessMobile: text })}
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

/**
 * Shared by the label, the selected name, the input and the link, so that the row looks the same
 * in both modes.
 */
const textStyle = { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 };
/**
 * The minWidth of 0 lets the input shrink in a browser, where a text field otherwise keeps its own
 * minimum width and could push the link out of the row. The labelWidth entry is not applied to a
 * view here but passed to the inputs as a prop, which keeps both fields aligned.
 */
const styles = StyleSheet.create({
  form: { backgroundColor: Colors.fill1 },
  customerRow: {
    height: px2dp(104),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  label: textStyle,
  selectedCustomer: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px2dp(8) },
  name: { ...textStyle, flexShrink: 1 },
  input: { ...textStyle, flex: 1, minWidth: 0, height: px2dp(100), textAlign: 'right' },
  separator: { color: Colors.text2 },
  link: { ...textStyle, color: Colors.primary4 },
  rows: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(8) },
  row: { paddingHorizontal: px2dp(32) },
  labelWidth: { width: px2dp(220) },
});
