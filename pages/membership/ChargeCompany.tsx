/*
 * Keeps the picked company in local state until the user confirms it. Pressing the field opens
 * `CompanyList`, which sends the choice back as a device event while this page stays mounted
 * underneath. Confirming runs the permission check for salesmen, puts the company in the user
 * store, and then enters the app for the role.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { config } from '@/app/config';
import { goTo, type ScreenProps, tip, useDeviceResult } from '@/app/navigation';
import { type Enterprise, store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { BackImageOn, EdgeToEdge, Text, Touchable, WideButton } from '@/common';
import { iconAssets, Picture } from '@/images';

/**
 * Returns true if the reply lists 'logistics_manager', and false if it doesn't or has no data. A
 * failed request gives undefined, so callers must treat every falsy result as a refusal. The user
 * has already seen a message in each of these cases.
 */
async function checkPermission({ enterpriseId }: Enterprise) {
  const reply = await api.salesman.getEnterpriseAppAuth({ enterpriseId, sysCode: config.terminalCode });
  if (!reply.success) return void tip(reply.msg);
  const isAllowed = Boolean(reply.data?.includes('logistics_manager'));
  if (!isAllowed) tip('您无该公司权限');
  return isAllowed;
}

/** Lets the user choose which company to act for in the selected role. */
export function ChargeCompany({ route }: ScreenProps<'ChargeCompany'>) {
  const { role } = route.params;
  const [selectedEnterprise, setSelectedEnterprise] = useState<Enterprise | null>(null);
  // The event name must match the one that `selectEnterprise` in `CompanyList` sends, or the
  // choice never arrives here.
  useDeviceResult('custEnt', setSelectedEnterprise);

  async function confirm() {
    if (!selectedEnterprise) return tip('请选择公司');
    // Roles other than 'salesman' skip the check. The refusal needs no message here, because
    // `checkPermission` has shown one.
    if (role === 'salesman' && !(await checkPermission(selectedEnterprise))) return;
    // Set the company before opening the role's app, so that the store already holds it at that
    // point.
    store.userStore.setEnterpriseInfo(selectedEnterprise);
    await store.userStore.goToRoleApp({ role });
  }

  return (
    <View style={styles.page}>
      <EdgeToEdge style={styles.background} />
      <BackImageOn />
      <View style={styles.content}>
        <Text style={styles.heading}>请选择所属公司</Text>
        <Text style={styles.text}>选择后能为您提供相应的服务</Text>
        <Touchable onPress={() => goTo('CompanyList', { role })} style={styles.field}>
          <Text numberOfLines={1} style={[styles.name, !selectedEnterprise && styles.hint]}>
            {selectedEnterprise?.entName ?? '点击此处选择'}
          </Text>
          <Picture source={iconAssets.iconRightGray} width={16} height={16} />
        </Touchable>
        <WideButton text="确定" onClick={confirm} style={styles.button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { backgroundColor: Colors.fill4 },
  content: { paddingHorizontal: px2dp(40), paddingTop: 16 },
  heading: { fontSize: 22, fontWeight: '600', color: Colors.text6 },
  text: { marginTop: 8, fontSize: 14, color: Colors.text3 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 64,
    marginTop: 32,
    paddingHorizontal: 18,
    borderRadius: 12,
    backgroundColor: Colors.fill1,
  },
  name: { flex: 1, fontSize: 16, color: Colors.text6 },
  hint: { color: Colors.text3 },
  button: { marginTop: 40 },
});
