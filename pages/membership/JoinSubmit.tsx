/*
 * Collects a name and sends it with the company's id as an application. The company comes from the
 * route, either from the search list or from a scanned invitation. Success opens the feedback
 * page, while a failure shows the platform's message and leaves the form as it is for another try.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors } from '@/app/theme';
import { _ } from '@/app/utils';
import { Text, TextInput, useGuardedPress, WideButton } from '@/common';
import { iconAssets, Picture } from '@/images';

/** Lets the user apply to join a company as a staff member, under their real name. */
export function JoinSubmit({ route }: ScreenProps<'JoinSubmit'>) {
  const { enterpriseId, entName, logo } = route.params.item;
  // The initializer runs only on the first render, so later changes in the store don't overwrite
  // what the user has typed. The name is filled in only for users with `isRealName`. Otherwise the
  // field starts with an empty string, which also keeps the input controlled.
  const [name, setName] = useState(() => {
    const { isRealName, userBaseInfo } = store.userStore;
    return (isRealName && userBaseInfo.name) || '';
  });

  async function apply() {
    // A name of spaces alone counts as missing. Spaces around a real name are cut off in the
    // request, but stay visible in the field.
    if (!name.trim()) return tip('请输入姓名');
    const reply = await api.user.registerEnterpriseStaff({ enterpriseId, name: name.trim() });
    // 0 is the position of the success picture in `JoinFeedBack`.
    if (reply.success) goTo('JoinFeedBack', { status: 0 });
    else tip(reply.msg);
  }

  // Shared by the button and the keyboard's enter key, so that using both sends the application only once.
  const { press: submit } = useGuardedPress(apply);

  return (
    <View style={styles.page}>
      <View style={styles.logo}>
        {logo ? (
          <Picture source={{ uri: _.ovImageUrl(logo, 240) }} width={80} height={80} />
        ) : (
          <Picture source={iconAssets.iconCompanyBlue} width={44} height={44} />
        )}
      </View>
      <Text style={styles.enterprise}>{entName}</Text>
      <View style={styles.row}>
        <Text style={styles.label}>
          <Text style={styles.star}>*</Text> 真实姓名
        </Text>
        <TextInput
          style={styles.field}
          value={name}
          onChangeText={setName}
          onSubmitEditing={submit}
          placeholder="请输入真实姓名"
        />
      </View>
      <WideButton text="提交申请" onClick={submit} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingHorizontal: 24, paddingTop: 40, backgroundColor: Colors.fill1 },
  logo: {
    width: 80,
    height: 80,
    borderRadius: 40,
    overflow: 'hidden',
    backgroundColor: '#ECF3FE',
    alignItems: 'center',
    justifyContent: 'center',
  },
  enterprise: {
    marginTop: 16,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: '600',
    color: Colors.text6,
    textAlign: 'center',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: 56,
    marginTop: 40,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border2,
  },
  label: { fontSize: 16 },
  star: { color: Colors.danger4 },
  field: { flex: 1, height: '100%', fontSize: 16, textAlign: 'right', minWidth: 0 },
  button: { marginTop: 48 },
});
