/*
 * Loads an application with its requested coverage and lets the provider enter a quotation number
 * and a file for it. QuotationDetail handles loading and failure, while QuotationForm holds the
 * input and decides from the state whether it can be edited. Before sending, the form loads the
 * application again and compares it with the one that the provider has checked. If they differ,
 * nothing is sent, and the provider has to look at the changes and submit again.
 */
import { useState } from 'react';

import { api } from '@/app/api';
import { remountAndGoTo, type ScreenProps, tip } from '@/app/navigation';
import { type FullReply, requireData } from '@/app/request';
import { store } from '@/app/stores';
import { type DocumentFile, emptyDocument } from '@/business/insurance';
import { ApiStateView, showAlert, useServerData, withProgress } from '@/common';

import { CertCoverPanels } from './parts/CertCoverPanels';
import { InsuranceInfoSection } from './parts/InsuranceInfoSection';
import { ProviderPage } from './parts/ProviderPage';
import { type Application, createQuotationBody, findApplicationChanges } from './quotation';
import { quotationStateCodes } from './states';

/** Loads the application and the coverage that it requests. A quotation needs both. */
async function loadQuotation(applyTransactionNo: string): Promise<FullReply<Application>> {
  const { enterpriseId = '' } = store.userStore.enterpriseInfo;
  const detailReply = await requireData(api.insurance.appQuotationDetail(applyTransactionNo, enterpriseId, 1));
  if (!detailReply.success) return { ...detailReply, data: undefined };
  // Requested only after the details have arrived, so a failure there is reported without a second
  // request.
  const coverageReply = await api.insurance.querySelectedInsurance(applyTransactionNo);
  if (!coverageReply.success) return { ...coverageReply, data: undefined };
  // An application without coverage data gets an empty object and still counts as loaded.
  return { ...coverageReply, data: { payload: detailReply.data, coverage: coverageReply.data ?? {} } };
}

/** Lets the insurance provider submit a quotation for an application, and change it until the applicant confirms it. */
export function QuotationDetail({ route }: ScreenProps<'QuotationDetail'>) {
  const { applyTransactionNo } = route.params;
  const { data, loading, failureReason, reload } = useServerData(loadQuotation, applyTransactionNo);
  // The payload can arrive without baseQuotation. The failure view is then shown, and the form
  // never has to deal with this.
  if (data?.payload.baseQuotation)
    return <QuotationForm {...data} applyTransactionNo={applyTransactionNo} reload={reload} />;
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

type QuotationFormProps = Application & { applyTransactionNo: string; reload: () => unknown };

function QuotationForm({ payload, coverage, applyTransactionNo, reload }: QuotationFormProps) {
  const { baseQuotation } = payload;
  const { auditState } = baseQuotation;
  // Derived from the payload on each render, so it follows a reload, whereas the states below keep
  // what has been typed.
  const storedValues = {
    quotationNo: baseQuotation.quotationNo ?? '',
    file: baseQuotation.fileDTOS?.[0] ?? emptyDocument,
  };
  const [quotationNo, setQuotationNo] = useState(storedValues.quotationNo);
  const [file, setFile] = useState<DocumentFile>(storedValues.file);
  const [isEditing, setIsEditing] = useState(false);
  // The application that the provider has checked. The page may have reloaded a different one without them noticing.
  const [checkedApplication, setCheckedApplication] = useState<Application>({ payload, coverage });
  const canToggleEditing = auditState?.code === quotationStateCodes.toBeConfirmed;
  // A quotation to be quoted is editable at once, one to be confirmed only after tapping the edit
  // action. In any other state the form is read-only, even if isEditing is still true from before.
  const isEditable = auditState?.code === quotationStateCodes.toBeQuoted || (canToggleEditing && isEditing);
  // If the form is read-only, show the stored quotation, not what the provider has typed. The form can become read-only
  // while they are typing, for example because an earlier submission has succeeded without a reply.
  const shownValues = isEditable ? { quotationNo, file } : storedValues;

  async function submit() {
    if (!quotationNo.trim()) return tip('请输入报价单号');
    // Uses the same loader as the page, so that both sides of the comparison have the same form.
    const latestReply = await loadQuotation(applyTransactionNo);
    if (!latestReply.success) return tip(latestReply.msg);
    const latestApplication = latestReply.data;
    if (!latestApplication.payload.baseQuotation) return tip('未获取到数据，请稍后重试');
    const changes = findApplicationChanges(checkedApplication, latestApplication);
    if (changes.length) {
      // The latest application becomes the new basis for comparison. Without this, each further
      // attempt would report the same changes and the quotation could never be sent. The reload
      // isn't awaited, so the alert appears without delay.
      setCheckedApplication(latestApplication);
      void reload();
      return showAlert(changes.join('\n'), { title: '投保信息已变更，请重新核对', isClickBg: false });
    }
    // Built from the application just loaded, not from the props, which may be older.
    const body = createQuotationBody(latestApplication.payload, latestApplication.coverage, quotationNo.trim(), file);
    const reply = await withProgress('提交中...', () => api.insurance.companyAtOnceQuotation(body));
    if (!reply.success) return tip(reply.msg);
    tip('报价成功');
    remountAndGoTo('QuotationManage', { routeFrom: 'QuotationDetail' });
  }
  function toggleEditing() {
    // Cancelling restores the stored quotation.
    setQuotationNo(storedValues.quotationNo);
    // This also runs when editing starts, so the fields begin with the stored values even if the
    // page has reloaded since it was mounted.
    setFile(storedValues.file);
    setIsEditing(!isEditing);
  }

  // The submit button stays disabled until the file has a localId. Without the change handlers,
  // the section gets only values to show.
  return (
    <ProviderPage
      title="报价详情"
      state={auditState}
      action={canToggleEditing ? { text: isEditing ? '取消修改' : '修改报价单', onClick: toggleEditing } : undefined}
      submitButton={isEditable ? { disabled: !file.localId, onSubmit: submit } : undefined}
    >
      <InsuranceInfoSection
        baseQuotation={baseQuotation}
        {...shownValues}
        onChangeQuotationNo={isEditable ? setQuotationNo : undefined}
        onChangeFile={isEditable ? setFile : undefined}
      />
      <CertCoverPanels baseQuotation={baseQuotation} insuranceDetails={coverage} />
    </ProviderPage>
  );
}
