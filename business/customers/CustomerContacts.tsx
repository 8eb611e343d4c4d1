/*
 * Renders a customer's business contact and shipment contacts as rows built from props alone;
 * nothing is loaded or kept in state for them. The edit button takes a separate path: it first
 * loads the owner record by id, then opens the edit form with that record, so the form doesn't
 * depend on the few fields held here.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { ShipmentContact } from './customer';

type CustomerContactsProps = {
  id?: string;
  businessName?: string;
  businessMobile?: string;
  followerVOList?: ShipmentContact[] | null;
};

/**
 * Each part falls back to "--" on its own, also for an empty string, so a contact with only the
 * name "A" reads "A | --".
 */
const Contact = ({ label, name, mobile }: { label: string } & ShipmentContact) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.text}>{`${name || '--'} | ${mobile || '--'}`}</Text>
  </View>
);

/**
 * Navigates only after a successful reply. If the reply reports a failure, the user stays on this
 * screen and sees its message as a tip.
 */
async function openCustomerForm(id?: string) {
  const reply = await requireData(api.salesman.getOwner({ id }));
  if (reply.success) goTo('AddOrEditOwner', { detail: reply.data, type: 'edit' });
  else tip(reply.msg);
}

/**
 * Shows the contacts for the customer that was selected in a form, with a button to edit them. Changes are sent to the
 * form in a "setOrderAndContractFollowerVOList" event.
 */
export function CustomerContacts({ id, businessName, businessMobile, followerVOList }: CustomerContactsProps) {
  // Either field is enough to show the business row. With neither field and an empty follower
  // list, the component still renders, but with just the edit row.
  const hasBusinessContact = Boolean(businessName || businessMobile);
  // The contacts are not known yet. An empty list would mean that there are none.
  if (!hasBusinessContact && !followerVOList) return null;
  return (
    <View style={styles.contacts}>
      {hasBusinessContact ? <Contact label="业务联系人" name={businessName} mobile={businessMobile} /> : null}
      {followerVOList?.map(({ name, mobile }, index) => (
        <Contact key={index} label="运输跟进人" name={name} mobile={mobile} />
      ))}
      <View style={styles.row}>
        <Text style={styles.label}>若要添加运输跟进人，请点击</Text>
        <Touchable
          accessibilityRole="button"
          hitSlop={12}
          onPress={() => openCustomerForm(id)}
          style={styles.editButton}
        >
          <Text style={styles.link}>编辑</Text>
          <Picture name="base-icon-edit-fill" size={px2dp(28)} color={Colors.primary4} />
        </Touchable>
      </View>
    </View>
  );
}

/**
 * Must stay above the styles, which spread it while the module loads.
 */
const textStyle = { fontSize: px2dp(28), lineHeight: px2dp(40) };
const styles = StyleSheet.create({
  contacts: { gap: px2dp(12), paddingHorizontal: px2dp(32), paddingVertical: px2dp(24), backgroundColor: '#F7F9FC' },
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: px2dp(16) },
  label: { ...textStyle, color: Colors.text3 },
  text: { ...textStyle, flexShrink: 1, color: Colors.text5, textAlign: 'right' },
  editButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  link: { ...textStyle, color: Colors.primary4 },
});
