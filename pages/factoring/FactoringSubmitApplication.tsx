/*
 * Loads the registered data of the user's company, shows it and sends it as the application to
 * activate factoring. The same loaded `company` feeds the warning, the cards and the request, and
 * nothing on the page can be edited. Missing bank account data disables the button. A success
 * closes the flow, and any other reply goes to `showFailure` with two ways to continue.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeFlowAndGoTo, pushPage, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import {
  BottomSubmitBar,
  GradientFoldTitle,
  LabelRows,
  Loaded,
  Notice,
  SectionCard,
  showFailure,
  useServerData,
} from '@/common';

import {
  activationRequestOf,
  createCompanySections,
  lacksBankAccountData,
  loadActivationStatus,
  type RegisteredCompany,
} from './activation';

/**
 * The page where a company applies for factoring. The application contains the data that the platform already has about
 * the company.
 */
export const FactoringSubmitApplication = observer(function FactoringSubmitApplication() {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const result = useServerData(api.logisticsInsuranceApi.enterpriseDetail, { enterpriseId });

  async function submit(company: RegisteredCompany) {
    // The request can contain less than the page shows: a company with two bank accounts has two
    // cards here, but only the first account is sent.
    const reply = await api.logisticsInsuranceApi.createCustomerByApp(activationRequestOf(company));
    if (reply.success) return closeFlowAndGoTo('FactoringApplySuccess');
    const showReason = () => tip(reply.msg || '请求错误');
    // A failed reply doesn't prove that the application wasn't submitted. Therefore `showFailure`
    // gets both a function that asks the platform for the current status and one that only shows
    // the reason.
    showFailure(reply, openActivationStatus, showReason, '申请可能已经提交');
  }
  async function openActivationStatus() {
    const { success, data, msg } = await loadActivationStatus(enterpriseId);
    // A company that never applied may have no code, so `state` can be undefined. On a failure,
    // `loadActivationStatus` has already supplied a message.
    if (success) pushPage('FactoringOpen', { state: data?.code });
    else tip(msg);
  }

  // The cards use their index as key because all bank accounts share one title. Only the cards
  // scroll, as the notice and the submit bar are outside the scroll view.
  return (
    <View style={styles.page}>
      <Loaded result={result}>
        {(company) => (
          <>
            {lacksBankAccountData(company) && <Notice text="您的资料不齐全，暂不能提交申请，请联系运营人员补全资料" />}
            <ScrollView contentContainerStyle={styles.content}>
              {createCompanySections(company).map(({ title, rows }, index) => (
                <SectionCard key={index}>
                  <GradientFoldTitle title={title} style={styles.title} />
                  <LabelRows rows={rows} />
                </SectionCard>
              ))}
            </ScrollView>
            <BottomSubmitBar
              title="提交申请"
              disabled={lacksBankAccountData(company)}
              onSubmit={() => submit(company)}
            />
          </>
        )}
      </Loaded>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  title: { height: px2dp(64), paddingHorizontal: 0, backgroundColor: Colors.fill1 },
  content: { gap: px2dp(20), padding: px2dp(24) },
});
