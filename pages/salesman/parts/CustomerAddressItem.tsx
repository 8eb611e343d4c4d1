/*
 * Shows one address as a card and carries out its actions. Editing first fetches the record by its
 * id and passes the reply to the form, while the details page gets just the id. Deleting asks for
 * confirmation, calls the platform and then announces the change by a device event, so the card
 * does not need to know the list that contains it.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, sendDeviceEvent, showMessageBox, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import type { CustomerAddress } from '@/business/customers';
import { regionOf } from '@/business/freight';
import { CardActions, QVTag, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { cardStyles } from './cardStyles';
import { ValidityBadge } from './ValidityBadge';

/**
 * The form gets the freshly loaded record, not the one on the card, which may be outdated. If
 * loading fails, the message is shown and the form stays closed.
 */
async function openEditForm(id: string) {
  const reply = await requireData(api.salesman.getOwnerAddress({ id }));
  if (!reply.success) return tip(reply.msg);
  goTo('AddOrEditAdress', { detail: reply.data, type: 'edit' });
}

/**
 * `name` is the customer's name here. Missing texts become empty, as the question would otherwise
 * contain the word "undefined".
 */
const confirmDelete = ({ id, addressDetails, name }: CustomerAddress & { id: string }) =>
  showMessageBox({
    title: '提示',
    text: `确定不再使用${addressDetails ?? ''}作为${name ?? ''}的地址？`,
    okText: '确定',
    cancelText: '取消',
    // A refused deletion ends with the platform's message. The event is sent only after success;
    // `AllAddresses` passes the same event name to its list.
    async okFn() {
      const reply = await api.salesman.deleteOwnerAddress({ id });
      if (!reply.success) return tip(reply.msg);
      tip('删除成功');
      sendDeviceEvent('refrashAddressList');
    },
  });

type CustomerAddressItemProps = {
  /**
   * The `id` is required here because opening, editing and deleting all depend on it.
   */
  address: CustomerAddress & { id: string };
  /** Set if the list contains addresses of several customers. */
  showsCustomer?: boolean;
};

/** A card with a customer's address and buttons to edit and delete it. A tap opens the details. */
export const CustomerAddressItem = ({ address, showsCustomer = false }: CustomerAddressItemProps) => (
  <View style={cardStyles.box}>
    <Touchable accessibilityRole="button" onPress={() => goTo('AddressDetail', { id: address.id })}>
      <View style={cardStyles.spacedRow}>
        <Text numberOfLines={1} style={cardStyles.note}>{`操作人：${address.updateName ?? ''}`}</Text>
        <Text style={cardStyles.note}>{`操作时间：${address.updateTime ?? ''}`}</Text>
      </View>
      {showsCustomer ? (
        <View style={cardStyles.row}>
          <Text numberOfLines={1} style={styles.owner}>
            {address.name}
          </Text>
          <ValidityBadge record={address} />
        </View>
      ) : null}
      <View style={cardStyles.row}>
        <Picture name="iconPositionBlue" size={px2dp(36)} />
        <Text style={cardStyles.title}>{regionOf(address)}</Text>
      </View>
      {address.addressDetails ? <Text style={styles.street}>{address.addressDetails}</Text> : null}
      {address.addressName ? (
        <View style={styles.alias}>
          <QVTag name={`别名：${address.addressName}`} size="small" />
        </View>
      ) : null}
    </Touchable>
    <View style={cardStyles.buttons}>
      <CardActions
        actions={[
          { text: '删除', variant: 'plain', onClick: () => confirmDelete(address) },
          { text: '编辑地址', variant: 'main', onClick: () => openEditForm(address.id) },
        ]}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  owner: { flex: 1, fontSize: px2dp(28), color: Colors.text5 },
  street: { marginTop: px2dp(8), marginLeft: px2dp(48), fontSize: px2dp(28), color: Colors.text5 },
  alias: { flexDirection: 'row', marginTop: px2dp(12), marginLeft: px2dp(48) },
});
