import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { pushPage, remountAndGoTo, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type Person } from '@/business/oil';
import { BottomSubmitBar, FormInput, FormSelect, QVHeader, showFailure } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

import type { OrganisationChange } from './apiTypes';
import { AdminPickerModal } from './parts/AdminPickerModal';

/** Creates an organisation, with or without an administrator. */
export function OilPlatFormOrgManageAdd() {
  const [name, setName] = useState('');
  const [maxCardNumber, setMaxCardNumber] = useState('');
  const [administrator, setAdministrator] = useState<Person>();
  const [isPickerOpen, setIsPickerOpen] = useState(false);

  async function create() {
    const organizationName = name.trim();
    if (!organizationName) return tip('请输入机构名称');
    const organisation: OrganisationChange = {
      organizationName,
      maxCardNumber,
      authorizeUserId: administrator?.userId,
    };
    const reply = await api.fuel.editOrganization(organisation);
    if (reply.success) remountAndGoTo('OilPlatFormOrgManageList');
    else showFailure(reply, () => pushPage('OilPlatFormOrgManageList'), tip, '机构可能已经新增');
  }
  const renderClearButton = () => <ClearButton label="清除机构管理员" onClear={() => setAdministrator(undefined)} />;
  return (
    <View style={styles.page}>
      <QVHeader title="新增机构" />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form} contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <FormInput label="机构名称" required placeholder="请输入机构名称" value={name} onChange={setName} />
          <FormSelect
            label="机构管理员"
            placeholder="请选择机构管理员"
            selected={{ value: administrator?.userName }}
            onPress={() => setIsPickerOpen(true)}
            renderRight={administrator && renderClearButton}
          />
          <FormInput
            label="最大子卡数量 (张)"
            labelWidth={styles.countLabel}
            placeholder="请输入最大子卡数量"
            keyboardType="number-pad"
            maxLength={6}
            value={maxCardNumber}
            onChange={(text) => setMaxCardNumber(text.replace(/\D/g, ''))}
            iconVisible
          />
        </View>
      </ScrollView>
      <BottomSubmitBar title="确定" onSubmit={create} />
      <AdminPickerModal visible={isPickerOpen} setShowBind={setIsPickerOpen} setDriver={setAdministrator} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  form: { flex: 1 },
  content: { padding: px2dp(24) },
  card: { paddingHorizontal: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  countLabel: { width: px2dp(260) },
});
