/*
 * Shows the bound number and leads to the page where a new one is entered.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVHeader, Text, WideButton } from '@/common';

import { useUserPhoneNumbers } from './parts/useUserPhoneNumbers';

/** Shows the account's mobile number, with a button to change it. */
export const ChangePhoneConform = observer(function ChangePhoneConform({ route }: ScreenProps<'ChangePhoneConform'>) {
  // The user from the route goes through the hook, and the result serves both for the number shown
  // and as the `user` parameter of ChangePhoneNew. The next page therefore starts with the same
  // data that the user has just seen here.
  const user = useUserPhoneNumbers(route.params.user);
  return (
    <View style={styles.page}>
      <QVHeader title="绑定手机号" />
      <View style={styles.content}>
        <Text style={styles.label}>当前绑定手机号</Text>
        <Text style={styles.number}>{user.mobile}</Text>
        <WideButton text="更换手机号" onClick={() => goTo('ChangePhoneNew', { user })} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { alignItems: 'center', paddingTop: 72, paddingHorizontal: px2dp(40) },
  label: { fontSize: 15, color: Colors.text3 },
  number: { marginTop: 12, marginBottom: 56, fontSize: 30, fontWeight: '600', color: Colors.text6 },
});
