import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, pushPage, remountAndGoTo, type ScreenProps, tip, useDeviceResult } from '@/app/navigation';
import { requireData, type ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { type Person } from '@/business/oil';
import {
  BottomSubmitBar,
  FormInput,
  FormSelect,
  mayHaveSucceeded,
  QVHeader,
  RetryButton,
  showAlert,
  showFailure,
  useServerData,
} from '@/common';

import type { NewCard } from './apiTypes';

/** Creates a card for an organisation. The platform assigns its number. */
export function DriverOrgAddOilCrad({ route }: ScreenProps<'DriverOrgAddOilCrad'>) {
  const { routeFrom, currentEnterprise, type } = route.params;
  const [user, setUser] = useState<Person>();
  const numberReplyRef = useRef<ServerReply<string>>(undefined);
  const cardMayExistRef = useRef(false);
  const {
    data: cardNo,
    failed,
    reload: loadCardNo,
  } = useServerData(async () => {
    // Keep the number for further attempts. If the card was already created but no reply arrived, the same number
    // prevents a second card.
    if (!numberReplyRef.current?.data) numberReplyRef.current = await requireData(api.rebate.getNextCardNo({}));
    return numberReplyRef.current;
  });
  useDeviceResult('setOrgPerson', setUser);

  const openCards = () => pushPage('DirverMechanismCardManager', { currentEnterprise }); // sic
  async function create() {
    // A card can't be created without a number.
    if (!cardNo) return loadCardNo();
    const { organizationId } = currentEnterprise;
    const card: NewCard = { cardNo, userId: user?.userId };
    const reply =
      type === 'driver'
        ? await api.rebate.editOrganizationUserAccount({ ...card, enterpriseId: '', organizationId, userAccountId: '' })
        : await api.fuel.editUserAccount(card);
    cardMayExistRef.current ||= mayHaveSucceeded(reply);
    if (!reply.success) {
      showFailure(reply, openCards, (text) => showAlert(text, { isClickBg: false }), '油卡可能已经新增');
      if (cardMayExistRef.current) return;
      // Somebody else may have taken the number in the meantime, so request a new one.
      numberReplyRef.current = undefined;
      return loadCardNo();
    }
    tip('新增成功');
    remountAndGoTo(routeFrom);
  }
  return (
    <View style={styles.page}>
      <QVHeader title="新增油卡" />
      <View style={styles.form}>
        <View style={styles.card}>
          <FormInput
            label="卡号"
            disabled
            value={cardNo}
            iconVisible={failed && !cardNo}
            renderRight={() => <RetryButton onRetry={loadCardNo} />}
          />
          <FormSelect
            label="使用人"
            placeholder="请选择使用人"
            selected={{ value: user?.userName }}
            onPress={() => goTo('DriverOrgAllocator', { type: 'add', currentEnterprise })}
          />
        </View>
      </View>
      <BottomSubmitBar title="确定" onSubmit={create} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  form: { flex: 1, padding: px2dp(24) },
  card: { paddingHorizontal: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
});
