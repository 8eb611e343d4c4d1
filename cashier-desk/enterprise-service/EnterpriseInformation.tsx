/*
 * Loads a company's record once by the buyer ID of the payment order, lists its fields and posts
 * an application for online payment. The record's state drives the page: undefined while loading,
 * null if the platform replied without a record, otherwise the data to show. The button needs a
 * record with a bank account number as well as the ticked agreement. A successful application
 * replaces this view; if either request fails, a dialog opens and the view goes back.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

import { CashierButton } from '../components/CashierButton';
import { CashierCheckBox } from '../components/CashierCheckBox';
import { CashierHeader } from '../components/CashierHeader';
import { CashierInfoCell } from '../components/CashierInfoCell';
import { useCashier } from '../context';
import { paths } from '../paths';

/**
 * Pairs of a label and the record's field, in display order. `as const` keeps the field names as
 * literal types, from which Enterprise is derived, so a new row also adds its field to the type.
 */
const rows = [
  ['企业名称', 'enterpriseName'],
  ['营业执照注册号', 'licenseNo'],
  ['营业执照有效期', 'expireRange'],
  ['法人代表', 'legalName'],
  ['法人证件类型', 'certType'],
  ['法人证件号码', 'certNo'],
  ['法人证件有效期', 'certExpireRange'],
  ['公司地址', 'officeAddress'],
  ['开户银行', 'openBankName'],
  ['银行账号', 'cardNo'],
  ['开户名称', 'accountName'],
] as const;
/**
 * The platform may leave out fields, and a missing or empty one is shown as "-". enterpriseId has
 * no row, but apply needs it.
 */
type Enterprise = Partial<Record<(typeof rows)[number][1] | 'enterpriseId', string>>;

/** Shows what the platform knows about a company, and lets the company apply for online payment. */
export function EnterpriseInformation() {
  const { request, dialog, requestParam, sourceClient, viewGoBack, viewNavigate, viewReplace } = useCashier();
  const [enterpriseInfo, setEnterpriseInfo] = useState<Enterprise | null>();
  const [isConfirmation, setIsConfirmation] = useState(false);
  // Until the record has loaded, nothing counts as missing.
  const isComplete = enterpriseInfo === undefined || Boolean(enterpriseInfo?.cardNo);

  // The only button is the cancel button, so the result says nothing about a choice, and apply
  // ignores it.
  const showMessage = (title: string, message?: string) =>
    dialog.open({ title, message: message || '未知错误', cancelButtonText: '确定', showConfirmButton: false });

  async function load() {
    // The ID becomes part of the path, so characters such as a slash have to be escaped.
    const buyerId = encodeURIComponent(requestParam.buyerId ?? '');
    const reply = await request.get<Enterprise>(`${paths.queryEnterpriseInfo}${buyerId}`);
    // A successful reply without data is stored as null, not undefined, so that isComplete turns
    // false and the warning appears.
    if (reply.success) return setEnterpriseInfo(reply.data ?? null);
    // Here the view goes back without waiting for the dialog, because there is no record to show.
    // apply waits until the dialog has closed.
    void showMessage('用户信息查询失败', reply.msg);
    viewGoBack();
  }
  useEffectOnce(() => {
    void load();
  });

  async function apply() {
    // The company's ID is taken from the loaded record. The buyerId of the payment order only
    // served to find that record.
    const body = { buyerId: enterpriseInfo?.enterpriseId, buyerUserId: requestParam.buyerUserId };
    const reply = await request.post(paths.openPayApply, body);
    if (reply.success) return viewReplace('EnterpriseSignSuccess');
    // Without a reply, the platform may still have accepted the application. The text therefore
    // asks the user to check later and not to apply twice.
    const noReplyMessage = '网络异常，开通申请可能已经提交，请稍后核对，不要重复申请';
    void (reply.isLost ? showMessage('请求异常', noReplyMessage) : showMessage('开通失败', reply.msg)).then(() =>
      viewGoBack(),
    );
  }

  return (
    <View style={styles.page}>
      <CashierHeader title="企业线上支付申请" onLeftMenuPress={() => viewGoBack()} />
      {isComplete ? null : <Text style={styles.warning}>*您的企业信息资料不全，需先补齐相关资料才可开通支付</Text>}
      <ScrollView style={styles.card}>
        {rows.map(([title, field]) => (
          <CashierInfoCell
            key={field}
            bottomLine
            title={title}
            label={enterpriseInfo?.[field] || '-'}
            labelSpan={2}
            labelStyle={styles.value}
          />
        ))}
      </ScrollView>
      <CashierButton
        label="开通企业线上支付"
        disabled={!isConfirmation || !isComplete || !enterpriseInfo}
        onPress={apply}
      />
      <View style={styles.agreement}>
        <CashierCheckBox
          label="我已阅读并同意"
          checked={isConfirmation}
          onChecked={() => setIsConfirmation(!isConfirmation)}
        />
        <Text onPress={() => setIsConfirmation(!isConfirmation)} style={styles.agreementText}>
          我已阅读并同意Tarnvik
        </Text>
        <Text
          accessibilityRole="link"
          onPress={() => viewNavigate('ViewAgreement', [{ appCode: sourceClient, code: 'OnlinePayAgreement' }])}
          style={[styles.agreementText, styles.link]}
        >
          《企业线上支付说明书》
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F5F5F5' },
  warning: { paddingTop: px2dp(24), paddingHorizontal: px2dp(32), fontSize: px2dp(26), color: Colors.danger4 },
  card: {
    flex: 1,
    margin: px2dp(24),
    paddingHorizontal: px2dp(28),
    borderRadius: px2dp(20),
    backgroundColor: '#FFF',
  },
  value: { fontWeight: 'normal' },
  agreement: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingVertical: px2dp(20) },
  agreementText: { fontSize: px2dp(26), color: '#666' },
  link: { color: Colors.primary4 },
});
