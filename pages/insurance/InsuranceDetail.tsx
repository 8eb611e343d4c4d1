/*
 * Loads a quotation and, depending on its state, either collects the policies to issue or lists
 * the issued ones. InsuranceDetail handles loading and failure, and mounts PoliciesPage once the
 * base quotation is there. PoliciesPage keeps the drafts in its state, lets PolicyUpload change
 * them, and sends them together with the payload. An insured quotation can also be shared as a web
 * page.
 */
import { useState } from 'react';

import { api } from '@/app/api';
import { settings } from '@/app/config';
import { wechat } from '@/app/host';
import { remountAndGoTo, type ScreenProps, tip } from '@/app/navigation';
import { store } from '@/app/stores';
import { ApiStateView, LabelRows, SectionCard, useServerData, withProgress } from '@/common';

import { InsuranceInfoSection } from './parts/InsuranceInfoSection';
import { policyTimeFields, PolicyUpload } from './parts/PolicyUpload';
import { ProviderPage } from './parts/ProviderPage';
import {
  type BaseQuotation,
  canIssuePolicies,
  createPoliciesBody,
  createPolicyDrafts,
  issuedPoliciesOf,
  type QuotationPayload,
} from './quotation';
import { quotationStateCodes } from './states';

function sharePolicyPage({ applyTransactionNo = '', holderEnterpriseName, holderName }: BaseQuotation) {
  if (!settings.insuranceSharePage) return tip('暂不支持分享');
  // Read from the store directly, since hooks can't be used in a plain function.
  const { enterpriseId = '' } = store.userStore.enterpriseInfo;
  // The defaults matter here: URLSearchParams would turn undefined into the text "undefined". With
  // the numbers A1 and 7, the query is applyTransactionNo=A1&enterpriseId=7.
  const query = new URLSearchParams({ applyTransactionNo, enterpriseId });
  return wechat.shareWebpage({
    title: '投保管理',
    description: `${holderEnterpriseName || holderName || ''}投保详情`,
    webpageUrl: `${settings.insuranceSharePage}?${query}`,
  });
}

/**
 * Lets the insurance provider issue the policies for a confirmed quotation and upload their files. Later, shows the
 * issued policies.
 */
export function InsuranceDetail({ route }: ScreenProps<'InsuranceDetail'>) {
  const { applyTransactionNo } = route.params;
  const { enterpriseId = '' } = store.userStore.enterpriseInfo;
  // QuotationDetail calls the same endpoint with 1 as the last argument, so the two calls aren't
  // interchangeable.
  const { data, loading, failureReason, reload } = useServerData(
    api.insurance.appQuotationDetail,
    applyTransactionNo,
    enterpriseId,
    2,
  );
  // A reply that lacks baseQuotation ends up in the failure view below, so PoliciesPage can rely
  // on it.
  if (data?.baseQuotation) return <PoliciesPage payload={data} />;
  return (
    <ProviderPage title="投保详情" isPolicyView>
      <ApiStateView
        apiState={loading ? 'loading' : 'failure'}
        errorMessage={failureReason}
        failure={{ onPress: reload }}
      />
    </ProviderPage>
  );
}

function PoliciesPage({ payload }: { payload: QuotationPayload }) {
  const { baseQuotation } = payload;
  const { auditState, quotationNo, fileDTOS } = baseQuotation;
  // The drafts are created on the first render only. A later payload therefore doesn't overwrite
  // what the provider has entered.
  const [policies, setPolicies] = useState(() => createPolicyDrafts(payload));
  const isAwaitingPolicies = auditState?.code === quotationStateCodes.confirmed;

  async function submit() {
    const reply = await withProgress('提交中...', () =>
      api.insurance.companyAtOnceTakePolicy(createPoliciesBody(payload, policies)),
    );
    // After a failure, the page stays open with its drafts, so the provider can submit again.
    if (!reply.success) return tip(reply.msg);
    tip('投保成功');
    // This routeFrom makes QuotationManage start on its history tab. It reads the parameter only
    // when it mounts, hence the remount.
    remountAndGoTo('QuotationManage', { routeFrom: 'QuotationDetail' });
  }

  // A confirmed quotation gets the upload form and the submit button, an insured one the issued
  // policies and the share action. In other states, only the issued policies are listed, if there
  // are any.
  return (
    <ProviderPage
      title="投保详情"
      state={auditState}
      isPolicyView
      action={
        auditState?.code === quotationStateCodes.insured
          ? { text: '分享', icon: 'iconShareBlue', onClick: () => sharePolicyPage(baseQuotation) }
          : undefined
      }
      submitButton={isAwaitingPolicies ? { disabled: !canIssuePolicies(policies), onSubmit: submit } : undefined}
    >
      <InsuranceInfoSection baseQuotation={baseQuotation} quotationNo={quotationNo} file={fileDTOS?.[0]} />
      {isAwaitingPolicies ? (
        <PolicyUpload policies={policies} onChange={setPolicies} />
      ) : (
        issuedPoliciesOf(payload).map((policy) => (
          <SectionCard key={policy.key} title={policy.title}>
            <LabelRows
              rows={[
                ['保单号', policy.policyNo],
                ...policyTimeFields.map(({ field, label }) => [label, policy[field]] as const),
              ]}
            />
          </SectionCard>
        ))
      )}
    </ProviderPage>
  );
}
