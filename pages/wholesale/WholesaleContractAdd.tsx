/*
 * Gathers the four parts of a contract application from separate form pages and submits them as
 * one. Each form page reports typed text and submitted data through two device results: drafts go
 * into a ref, submitted data goes into both the ref and the state. Submitting is refused while the
 * two differ, and then the platform is asked whether the company already has an application. The
 * form last sent is remembered, so a retry after a lost reply can be recognised as the same
 * application.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, pushPage, sendDeviceEvent, tip, useDeviceResult } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { BottomSubmitBar, FormSelect, matchesSentFields, mayHaveSucceeded, showAlert, showFailure } from '@/common';
import { isSame } from '@/common/data/isSame';
import { listFrom } from '@/common/data/listFrom';

import { emptyApplication, splitApplicationByForm, toApplicationFields } from './application';

/**
 * The keys must match those returned by `splitApplicationByForm`, because `submit` uses them to
 * compare the parts. Their order decides which part is named first when several are not submitted.
 */
const formTitles = {
  invoicing: '开票信息',
  accounts: '对公账户信息',
  contacts: '业务员信息',
  quantities: '购油信息',
} as const;

/** Applies for the contract under which a company buys fuel by the ton. */
export const WholesaleContractAdd = observer(function WholesaleContractAdd() {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  // The draft below starts as a copy of this object. It is changed in place by `Object.assign`,
  // which would otherwise alter the state and `emptyApplication` itself.
  const [form, setForm] = useState(emptyApplication);
  /**
   * Includes text that was typed into a form but not submitted yet. If a user leaves the form to look something up, the
   * text is still there when they come back.
   */
  const draftRef = useRef({ ...form });
  // Changes the ref without a render, so typing in a form does not mark it as filled in on this
  // page.
  useDeviceResult(
    'contractDraftChanged',
    (formDraft) => void Object.assign(draftRef.current, toApplicationFields(formDraft)),
  );
  // Writing to both places makes draft and submitted data agree again for this part, which lets
  // the comparison in `submit` pass.
  useDeviceResult('getContractSubmitInfo', (submittedForm) => {
    Object.assign(draftRef.current, toApplicationFields(submittedForm));
    setForm((previous) => ({ ...previous, ...toApplicationFields(submittedForm) }));
  });

  // Holds the form that was sent, as long as the platform may have accepted it. It is a ref
  // because nothing on the page displays it.
  const sentFormRef = useRef<typeof form>(undefined);

  function reloadListAndGoBack() {
    sendDeviceEvent('refrasWholesaleContractList');
    goBack();
  }
  async function submit() {
    // A form shows its unsubmitted text when it is opened again, but this text would not be sent.
    const [submittedForms, drafts] = [splitApplicationByForm(form), splitApplicationByForm(draftRef.current)];
    // Finds the first part whose draft differs from what was submitted. If invoicing text was
    // typed but not submitted, the user is told that 开票信息 is still open, and nothing is sent.
    const unsubmittedFormName = (Object.keys(formTitles) as (keyof typeof formTitles)[]).find(
      (name) => !isSame(submittedForms[name], drafts[name]),
    );
    if (unsubmittedFormName) return tip(`${formTitles[unsubmittedFormName]}还未提交，请进入后点击“提交信息”`);
    // The platform may already have an application, either one that got no reply or one from another user. A company
    // needs only one.
    const contractsReply = await listFrom(api.wholesale.contractList)();
    if (!contractsReply.success) return tip(contractsReply.msg);
    // An existing application that matches the form sent from here means that the earlier attempt
    // got through. The code then skips sending and goes on to report success. In the other case
    // the user learns that this input was not submitted.
    if (contractsReply.data.length && !matchesSentFields(sentFormRef.current, form)) {
      const text = '企业已提交过合同申请，本次填写的内容未提交。如需更正，请联系客服';
      return showAlert(text, { isClickBg: false, okFn: reloadListAndGoBack });
    }
    if (!contractsReply.data.length) {
      // Recorded before the request, so that it is in place if no clear reply comes. It is cleared
      // again when the reply rules out success; otherwise an application from someone else could
      // pass for this one.
      sentFormRef.current = form;
      const reply = await api.wholesale.submitSignInfo({ ...form, enterpriseId });
      if (!mayHaveSucceeded(reply)) sentFormRef.current = undefined;
      if (!reply.success)
        return showFailure(reply, () => pushPage('WholesaleContractList'), tip, '合同申请可能已经提交');
    }
    // Reached after a successful submission and also when an earlier one turned out to have
    // arrived.
    tip('提交成功');
    reloadListAndGoBack();
  }

  const { accountList, salesmanList, buyCount, monthBuyCount } = form;
  // The drafts are split when the row is tapped, not when it is drawn, because changes to the ref
  // cause no render. `isFilled` by contrast relies on submitted data, so a row can look empty
  // while its form opens with text.
  const renderFormLink = (
    label: string,
    isFilled: boolean,
    openForm: (drafts: ReturnType<typeof splitApplicationByForm>) => unknown,
    required = true,
  ) => (
    <FormSelect
      label={label}
      labelWidth={styles.label}
      required={required}
      placeholder="请填写"
      selected={{ value: isFilled ? '已填写' : '' }}
      selectedTextColor={Colors.primary4}
      onPress={() => openForm(splitApplicationByForm(draftRef.current))}
      style={styles.row}
    />
  );
  return (
    <View style={styles.page}>
      <ScrollView>
        {renderFormLink(formTitles.invoicing, Boolean(form.entName), ({ invoicing }) =>
          goTo('WholesaleInvoicing', invoicing),
        )}
        {renderFormLink(formTitles.accounts, accountList.length > 0, ({ accounts }) =>
          goTo('WholesaleCorporateAccountg', accounts),
        )}
        {renderFormLink(formTitles.contacts, salesmanList.length > 0, ({ contacts }) =>
          goTo('WholesaleContractSalesman', contacts),
        )}
        {renderFormLink(
          formTitles.quantities,
          Boolean(buyCount || monthBuyCount),
          ({ quantities }) => goTo('WholesaleContractOilInfo', quantities),
          false,
        )}
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  row: { paddingHorizontal: 16 },
  label: { width: 130 },
});
