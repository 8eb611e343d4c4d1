/*
 * Lets the user enter a customer's address and sends it to the platform. The route's `detail`
 * seeds the form record, and the map screen later returns a place through a device event, which is
 * merged into that record. On submit, the form is validated and combined with the stored address
 * before it is sent. What happens then depends on `routerFrom`: the address goes to the page named
 * there, or the address list is told to refresh.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import {
  goBack,
  goTo,
  goToByName,
  pushPage,
  type ScreenProps,
  sendDeviceEvent,
  tip,
  useDeviceResult,
} from '@/app/navigation';
import { createSuccessReply, requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { isActive } from '@/business/customers';
import { regionOf } from '@/business/freight';
import {
  BottomSubmitBar,
  FormInput,
  LabelRows,
  QVHeader,
  Row,
  showFailure,
  Text,
  Toggle,
  Touchable,
  useFormRecord,
} from '@/common';
import { Picture } from '@/images';

import { placeFields, validateAddress, withPlace } from './customerAddress';
import { ValidityBadge } from './parts/ValidityBadge';

/** The form for adding or editing a customer's address. The place is always selected on the map. */
export function AddOrEditAdress({ route }: ScreenProps<'AddOrEditAdress'>) {
  // `index` and `addressType` aren't used by this form itself. They are passed to the map and
  // returned with the result, so that the receiver can tell which of its places was filled.
  const { type, routerFrom, index, addressType } = route.params;
  const isNew = type === 'add';
  const [detail, setDetail, , rebase] = useFormRecord(() => route.params.detail);

  // The map's `lat` and `lgt` are sent as `latitude` and `longitude` to get the address details
  // for that point. If the request fails, the form keeps its previous place. The functional update
  // preserves anything typed while the request was running.
  useDeviceResult('AddOrEditAdressSalesMan', async ({ item: place }) => {
    const reply = await api.salesman.getAddressDetail({ latitude: place.lat, longitude: place.lgt });
    if (!reply.success) return tip(reply.msg);
    setDetail((previous) => withPlace(previous, place, reply.data));
  });

  // Validation comes first, so an incomplete address causes no request. When editing, the current
  // address is loaded again and the form is rebased onto it, because the stored record may have
  // changed since the form was opened. A new address has no stored version and serves as its own
  // base.
  async function submit() {
    const errorMessage = validateAddress(detail);
    if (errorMessage) return tip(errorMessage);
    const loadCurrentAddress = () => requireData(api.salesman.getOwnerAddress({ id: detail.id }));
    const currentReply = isNew ? createSuccessReply(detail) : await loadCurrentAddress();
    if (!currentReply.success) return tip(currentReply.msg);
    // The place fields are passed as one group, since a region, street and coordinates from
    // different places would not fit together.
    const mergedAddress = rebase(currentReply.data, [placeFields]);
    const reply = await api.salesman.addOwnerAddress([mergedAddress]);
    if (!reply.success) {
      // The address list is opened by its owner, so `id` here is the owner's id and not that of
      // the address.
      const { ownerId: id, ownerType, name } = detail;
      const openAddresses = () => pushPage('AddressList', { item: { id, ownerType, name } });
      // A failed request may still have created the address. The user is therefore offered the
      // list to check before sending it again, which could add a duplicate.
      return isNew ? showFailure(reply, openAddresses, tip, '地址可能已经添加') : tip(reply.msg);
    }
    tip(isNew ? '添加成功' : '编辑成功');
    if (routerFrom) {
      // The receiver gets the record that was sent, not one returned by the platform.
      sendDeviceEvent('sourceAddOrEdit', { item: mergedAddress, index, type: addressType });
      return goToByName(routerFrom);
    }
    goBack();
    sendDeviceEvent('refrashAddressList');
  }

  // The validity row appears only when editing, and its toggle stores 1 for on and 2 for off.
  // Without a province the region row shows "--" instead of a partial name, and the alias of the
  // place takes precedence over its street address.
  return (
    <View style={styles.page}>
      <QVHeader title={isNew ? '新增地址' : '编辑地址'} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        {isNew ? null : (
          <Row label="生效状态" required style={styles.row}>
            <View style={styles.state}>
              <ValidityBadge record={detail} />
              <Toggle
                label="生效状态"
                value={isActive(detail)}
                onValueChange={(isOn) => setDetail((previous) => ({ ...previous, state: isOn ? 1 : 2 }))}
              />
            </View>
          </Row>
        )}
        <View style={styles.place}>
          <View style={styles.header}>
            <Text style={styles.title}>
              <Text style={styles.requiredMark}>*</Text>地址信息
            </Text>
            <Touchable
              accessibilityRole="button"
              hitSlop={12}
              onPress={() => goTo('SelectAddressNoHeaderSalesMan', { type: addressType, index, routerFrom })}
              style={styles.mapButton}
            >
              <Picture name="iconPositionBlue" size={px2dp(30)} />
              <Text style={styles.link}>点击地图选址</Text>
            </Touchable>
          </View>
          <LabelRows
            placeholder="--"
            rows={[
              ['所在地区', detail.province && regionOf(detail)],
              ['详细地址', detail.addressAlias || detail.addressDetails],
            ]}
          />
        </View>
        <FormInput
          label="地址别名"
          value={detail.addressName ?? ''}
          iconVisible
          onChange={(addressName) => setDetail((previous) => ({ ...previous, addressName }))}
          style={styles.row}
        />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  form: { flex: 1, backgroundColor: Colors.fill4 },
  row: { height: px2dp(104), marginBottom: px2dp(20), paddingHorizontal: px2dp(32) },
  state: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px2dp(16) },
  place: { marginBottom: px2dp(20), padding: px2dp(32), backgroundColor: Colors.fill1 },
  header: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: px2dp(12) },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  requiredMark: { color: Colors.danger4 },
  mapButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  link: { fontSize: px2dp(28), color: Colors.primary4 },
});
