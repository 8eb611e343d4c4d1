import { useState } from 'react';

import { api } from '@/app/api';
import { returnTo, type ScreenProps, tip } from '@/app/navigation';
import { requireData, type ServerReply } from '@/app/request';
import { store } from '@/app/stores';
import { type DocumentFile, emptyDocument } from '@/business/insurance';
import { ApiStateView, useServerData, withProgress } from '@/common';

import { CertCoverPanels } from './parts/CertCoverPanels';
import { InsuranceInfoSection } from './parts/InsuranceInfoSection';
import { ProviderPage } from './parts/ProviderPage';
import { type Covers, quotationBody, type QuotationPayload } from './quotation';
import { quotation } from './states';

type Quoted = { payload: QuotationPayload; covers: Covers };

/** Loads the application and the coverage that it requests. A quotation needs both. */
async function load(applyTransactionNo: string): Promise<ServerReply<Quoted>> {
  const { enterpriseId = '' } = store.userStore.enterpriseInfo;
  const detail = await requireData(
    api.insurance.appQuotationDetail<QuotationPayload>(applyTransactionNo, enterpriseId, 1),
  );
  if (!detail.success) return { ...detail, data: undefined };
  const covers = await api.insurance.querySelectedInsurance<Covers | null>(applyTransactionNo);
  if (!covers.success) return { ...covers, data: undefined };
  return { ...covers, data: { payload: detail.data, covers: covers.data ?? {} } };
}

/** Lets the insurance provider submit a quotation for an application, and change it until the applicant confirms it. */
export function QuotationDetail({ route }: ScreenProps<'QuotationDetail'>) {
  const { applyTransactionNo } = route.params;
  const { data, loading, failureReason, reload } = useServerData(() => load(applyTransactionNo), applyTransactionNo);
  if (data?.payload.baseQuotation) return <Quotation {...data} />;
  return (
    <ProviderPage title="报价详情">
      <ApiStateView
        apiState={loading ? 'loading' : 'failure'}
        errorMessage={failureReason}
        failure={{ onPress: reload }}
      />
    </ProviderPage>
  );
}

function Quotation({ payload, covers }: Quoted) {
  const { baseQuotation } = payload;
  const { auditState } = baseQuotation;
  const stored = { quotationNo: baseQuotation.quotationNo ?? '', file: baseQuotation.fileDTOS?.[0] ?? emptyDocument };
  const [quotationNo, setQuotationNo] = useState(stored.quotationNo);
  const [file, setFile] = useState<DocumentFile>(stored.file);
  const [isChanging, setIsChanging] = useState(false);
  const mayChange = auditState?.code === quotation.toBeConfirmed;
  const isOpen = auditState?.code === quotation.toBeQuoted || (mayChange && isChanging);
  // If the form is read-only, show the stored quotation, not what the provider has typed. The form can become read-only
  // while they are typing, for example because an earlier submission has succeeded without a reply.
  const shown = isOpen ? { quotationNo, file } : stored;

  async function submit() {
    if (!quotationNo.trim()) return tip('请输入报价单号');
    const body = quotationBody(payload, covers, quotationNo.trim(), file);
    const reply = await withProgress('提交中...', () => api.insurance.companyAtOnceQuotation(body));
    if (!reply.success) return tip(reply.msg);
    tip('报价成功');
    returnTo('QuotationManage', { routeFrom: 'QuotationDetail' });
  }
  function toggleChange() {
    // Cancelling restores the stored quotation.
    setQuotationNo(stored.quotationNo);
    setFile(stored.file);
    setIsChanging(!isChanging);
  }

  return (
    <ProviderPage
      title="报价详情"
      state={auditState}
      action={mayChange ? { text: isChanging ? '取消修改' : '修改报价单', onClick: toggleChange } : undefined}
      submit={isOpen ? { disabled: !file.localId, onSubmit: submit } : undefined}
    >
      <InsuranceInfoSection
        baseQuotation={baseQuotation}
        {...shown}
        onChangeQuotationNo={isOpen ? setQuotationNo : undefined}
        onChangeFile={isOpen ? setFile : undefined}
      />
      <CertCoverPanels baseQuotation={baseQuotation} insuranceDetails={covers} />
    </ProviderPage>
  );
}
