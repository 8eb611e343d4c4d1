/*
 * Lists the state of the certification, the name, the document type and the masked document
 * number, one row each. The values come from the user store, and as an observer the page is
 * rendered again when they change there. The button at the bottom opens the certification page in
 * its update mode.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Text, WideButton } from '@/common';
import { iconAssets, Picture } from '@/images';

/**
 * Keeps two characters at each end and puts ten asterisks between them, so the result does not
 * reveal the real length: '12345678' becomes '12**********78'. A missing or empty number gives an
 * empty string, not a row of asterisks.
 */
const maskNumber = (number?: string) => (number ? `${number.slice(0, 2)}${'*'.repeat(10)}${number.slice(-2)}` : '');

/** Shows the details of the user's real-name certification, with a button to renew it. */
export const AuthDetail = observer(function AuthDetail() {
  const { isRealName, userBaseInfo } = useStore().userStore;
  const renderRow = (label: string, value?: string, color: string = Colors.text6) => (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Text style={[styles.value, { color }]}>{value}</Text>
    </View>
  );
  return (
    <View style={styles.page}>
      <Picture source={iconAssets.iconUserAuth} width={px2dp(240)} height={px2dp(240)} style={styles.picture} />
      {renderRow('认证状态', isRealName ? '已认证' : '未认证', isRealName ? Colors.success2 : Colors.primary4)}
      {renderRow('姓名', userBaseInfo.name)}
      {renderRow('证件类型', '身份证')}
      {renderRow('证件号码', maskNumber(userBaseInfo.citizenIdNumber))}
      <View style={styles.bottom}>
        <WideButton variant="pale" text="更新本人实名信息" onClick={() => goTo('IdCardCertif', { type: 'update' })} />
      </View>
    </View>
  );
});

/**
 * The automatic top margin of `bottom` takes up the free height and so pushes the button to the
 * end of the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1, paddingHorizontal: 20 },
  picture: { alignSelf: 'center', marginVertical: 32 },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    height: 56,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  label: { fontSize: 16, color: Colors.text4 },
  value: { fontSize: 16 },
  bottom: { marginTop: 'auto', paddingBottom: 32 },
});
