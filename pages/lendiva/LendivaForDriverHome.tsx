/*
 * Loads a driver's credit, last application, bill and lender terms, and lets the driver select an
 * amount and instalments. `loadHome` returns only the credit and the lender terms; the last
 * application goes into `lendivaStore`, from which the bill bar also reads its amount.
 * `useLoanForm` derives the form from the available credit. On submission, the selection is saved
 * in the same store, and the face log decides whether the form page or the face check comes next.
 */
import { NavigationContext } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBackFrom, goTo, isRefetch, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { findLostReply, type ServerReply } from '@/app/request';
import { store, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { requiresLoginOrCertification } from '@/app/utils/isPlatformReply';
import { lendivaDriverApi, toAvailableCredit } from '@/business/loan';
import { EnterpriseGate, Text, useServerData, WideButton } from '@/common';

import { loadDriverBill } from './bills';
import { type LenderInfo, loadLenderInfo } from './lenderInfo';
import { BillBar } from './parts/BillBar';
import { DriverNotice } from './parts/DriverNotice';
import { FeatureBadges } from './parts/FeatureBadges';
import { InstalmentPicker } from './parts/InstalmentPicker';
import { LoanAmountField } from './parts/LoanAmountField';
import { LoanHomePage } from './parts/LoanHomePage';
import { useEnterpriseId } from './useEnterpriseId';
import { useFaceCheck } from './useFaceCheck';
import { useLoanForm } from './useLoanForm';

/**
 * Holds only what the page reads from the result itself. The amount due is missing here because
 * `BillBar` takes it from `lendivaStore`.
 */
type HomeData = { availableCredit: string; lenderInfo: LenderInfo };

/**
 * Loads in two steps: three parallel requests, then the lender terms once the credit is known.
 * `pageKey` and `isFocused` serve the failure dialog only, so that it closes the right page and
 * does not open over another one.
 */
async function loadHome(
  enterpriseId: string,
  pageKey: string,
  isFocused: () => boolean,
): Promise<ServerReply<HomeData>> {
  // Must be called before the requests start. Loads can overlap, and the check lets an older one
  // that ends late leave the store alone.
  const isLatestReply = store.requestTracker.track('last loan');
  const [creditReply, lastApplicationReply, billReply] = await Promise.all([
    lendivaDriverApi.getPersonLVQQuota(),
    lendivaDriverApi.findMyLastLendivaApply(),
    loadDriverBill(enterpriseId),
  ]);
  // Null becomes undefined, so a driver without an application clears the stored one. A failed
  // reply leaves the stored one as it is.
  if (lastApplicationReply.success && isLatestReply())
    store.lendivaStore.changeLastLendivaApply(lastApplicationReply.data ?? undefined);
  if (!creditReply.success) {
    // If a refresh fails, no dialog is needed: the page keeps its data and already says why it may be outdated.
    if (isRefetch()) return { ...creditReply, data: undefined };
    // A lost reply opens no dialog, and neither does a page that the driver has already left.
    // Confirming the dialog leaves this page by its key, since there is nothing to apply for
    // without a credit figure.
    if (!creditReply.isLost && isFocused()) {
      const text = creditReply.msg || '获取额度失败！';
      showMessageBox({ title: '提示', text, okText: '确定', okFn: () => goBackFrom(pageKey), isClickBg: false });
    }
    // The dialog has already shown the reason, so the page must not repeat it.
    return { ...creditReply, data: undefined, msg: '' };
  }
  // Requested only after the credit has been granted, so a refused driver does not wait for it.
  const lenderInfoReply = await loadLenderInfo();
  // The driver must see the terms and the current debt before borrowing, so a missing reply counts as a failure.
  const lostReply = findLostReply(lastApplicationReply, billReply, lenderInfoReply);
  // Only a lost reply stops the load here. If the server answered but sent no lender terms, the
  // load goes on and `lenderInfo` becomes an empty object, which leaves those texts blank.
  if (lostReply) return lostReply;
  return {
    ...creditReply,
    data: { availableCredit: toAvailableCredit(creditReply.data), lenderInfo: lenderInfoReply.data ?? {} },
  };
}

/**
 * The `as const` keeps each entry a pair with a literal picture name instead of widening it to an
 * array of strings.
 */
const badges = [
  ['iconShoppingBag', '日常消费'],
  ['rapidlyIcon', '快速放款'],
  ['capitalTurnoverIcon', '灵活周转'],
] as const;

/** The loan home page for drivers, where they can apply for a loan and open the bills for their loans. */
export const LendivaForDriverHome = observer(function LendivaForDriverHome({
  route,
}: ScreenProps<'LendivaForDriverHome'>) {
  const { userStore, lendivaStore } = useStore();
  const enterpriseId = useEnterpriseId();
  const navigation = useContext(NavigationContext);
  const { name, userId } = userStore.userBaseInfo;
  // The values after `loadHome` are its arguments, in order. Comparing with `false` matters:
  // without a navigation context the call yields undefined, and the page then counts as focused.
  const result = useServerData(loadHome, enterpriseId, route.key, () => navigation?.isFocused() !== false);
  const { data } = result;
  const checkFace = useFaceCheck(userId);

  const availableCredit = data?.availableCredit ?? '';
  const { amount, instalmentOption, changeAmount, resetAmount, setInstalmentOption } = useLoanForm(availableCredit);

  // Saves the selection, then asks for the face log. A log with data leads to the form page; a
  // successful reply without data starts the face check, just like a missing record.
  async function submit() {
    // Written as a negated comparison so that text that is not a number is stopped too: `NaN > 0`
    // and `NaN <= 0` are both false, so a plain `<= 0` would let it pass.
    if (!(Number(amount) > 0)) {
      return showMessageBox({ title: '提示', text: '您的额度已用完', okText: '确定', isClickBg: false });
    }
    // The next page is opened without parameters, so the amount and the period have to be in the
    // store before any navigation.
    lendivaStore.changeBorrowMoney(amount);
    lendivaStore.changePeriod(instalmentOption?.factoringTypeId);
    // Checked on each tap, because the driver may have just passed the face check.
    const faceLogReply = await lendivaDriverApi.queryOcrFaceLog();
    // A refusal may mean that there is no record yet. In that case, the face check starts.
    if (!faceLogReply.success && (faceLogReply.isLost || requiresLoginOrCertification(faceLogReply)))
      return tip(faceLogReply.msg);
    if (faceLogReply.success && faceLogReply.data) goTo('EditSubmitApplicationScreen');
    else checkFace();
  }

  // `InstalmentPicker` has the amount as its key, so a new amount, say 5000 instead of 8000,
  // mounts a fresh picker and drops what the old one held for 8000. If the amount is refused,
  // `resetAmount` runs. The submit button stays disabled until an instalment option is set.
  return (
    <LoanHomePage
      slogan="跑车用钱，分期还款"
      onRecordsPress={() => goTo('LendivaForDriverApplyRecord')}
      result={result}
    >
      <EnterpriseGate>
        <View style={styles.card}>
          <FeatureBadges badges={badges} />
          {Number(availableCredit) > 0 ? (
            <LoanAmountField
              caption={`${name ?? ''}，您可以借(元)`}
              value={amount}
              defaultAmount={availableCredit}
              onChange={changeAmount}
            />
          ) : (
            <Text style={styles.noCredit}>额度已用完</Text>
          )}
          <Text
            style={styles.rate}
          >{`${data?.lenderInfo.yearRateText ?? ''}${data?.lenderInfo.lastDescription ?? ''}`}</Text>
          <InstalmentPicker
            key={amount}
            label="选择分期期数"
            amount={amount}
            load={(text) => lendivaDriverApi.driverPeriodList(text)}
            value={instalmentOption}
            onSelect={setInstalmentOption}
            onAmountRefused={resetAmount}
          />
          <WideButton text="提交申请" disabled={!instalmentOption} onClick={submit} />
          <Text style={styles.lender}>
            资金由 <Text style={styles.company}>{data?.lenderInfo.agencyCompanyName}</Text> 提供
          </Text>
        </View>
        <BillBar amountDue={lendivaStore.currentMonthBeRepayAmount} />
        <DriverNotice />
      </EnterpriseGate>
    </LoanHomePage>
  );
});

const styles = StyleSheet.create({
  card: { gap: px2dp(20), padding: px2dp(30), borderRadius: px2dp(20), backgroundColor: Colors.fill1 },
  noCredit: { marginVertical: px2dp(30), fontSize: px2dp(60), fontWeight: 'bold', textAlign: 'center' },
  rate: { fontSize: px2dp(24), textAlign: 'center', color: Colors.text3 },
  lender: { fontSize: px2dp(24), textAlign: 'center', color: Colors.text3 },
  company: { fontWeight: 'bold', color: Colors.primary4 },
});
