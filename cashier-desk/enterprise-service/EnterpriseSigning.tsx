/*
 * Explains in two cards what a company needs before it can open online payment, then leads to the
 * view that shows its record. The page makes no request and checks neither step. Whether the
 * record suffices is decided in EnterpriseInformation, which keeps its button disabled while the
 * bank account number is missing.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

import { CashierButton } from '../components/CashierButton';
import { CashierHeader } from '../components/CashierHeader';
import { useCashier } from '../context';

import { ApplyTipsCard } from './ApplyTipsCard';

/** Shows what a company has to do before it applies for online payment. */
export function EnterpriseSigning() {
  const { viewGoBack, viewNavigate } = useCashier();
  return (
    <View style={styles.page}>
      <CashierHeader title="企业线上支付申请" onLeftMenuPress={() => viewGoBack()} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.heading}>
          <View style={styles.headingLine} />
          <Text style={styles.title}>申请须知</Text>
          <View style={styles.headingLine} />
        </View>
        <ApplyTipsCard
          icon="apply_tips_enterprise_certificate_icon"
          title="第一步"
          label="企业若要实现线上支付功能须提前在付款银行开通B2B支付业务"
        />
        <ApplyTipsCard
          icon="apply_tips_personal_certificate_icon"
          title="第二步"
          label="请确保该企业已完成身份认证操作，若资料信息不齐全，将不能开通线上支付功能。"
        />
      </ScrollView>
      <CashierButton label="下一步" onPress={() => viewNavigate('EnterpriseInformation')} style={styles.button} />
    </View>
  );
}

/**
 * The heading's two short bars are plain views on either side of the title. Their radius is half
 * their height, px2dp(2) for px2dp(4), which makes the ends fully round.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F5F5F5' },
  content: { padding: px2dp(32) },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px2dp(20) },
  headingLine: { width: px2dp(56), height: px2dp(4), borderRadius: px2dp(2), backgroundColor: Colors.primary2 },
  title: { fontSize: px2dp(34), lineHeight: px2dp(60), fontWeight: 'bold', color: '#111' },
  button: { marginVertical: px2dp(32) },
});
