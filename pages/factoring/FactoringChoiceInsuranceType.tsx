/*
 * Prepares and submits the final selection of an insurance application. The screen first loads the
 * insurance types together with any earlier application, then mounts a form whose starting values
 * come from that data or from the route. Changes to the policy holder or the amounts update the
 * form record and are also broadcast as an insuranceChoice message. On submit, the holder and the
 * amounts are checked before the request body is built and sent.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, msg, type ScreenProps, tip, useBusResult } from '@/app/navigation';
import { requireData, type ServerReply } from '@/app/request';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Collapse } from '@/business/insurance';
import { BottomSubmitBar, Loaded, SectionCard, Text, useFormRecord, useServerData } from '@/common';

import type { Application, InsuranceParty, TypeSelectionParams } from './application';
import { toApplication, validateHolder, withPartyChanges } from './draft';
import {
  type AmountsByTypeId,
  findItemWithoutAmount,
  insuranceGroups,
  type InsuranceItem,
  isInGroup,
  submissionOf,
  toSelectedAmounts,
  typeIdOf,
} from './insuranceTypes';
import { ApplicationSummary } from './parts/ApplicationSummary';
import { InsuranceGroup } from './parts/InsuranceGroup';
import { PartyFields } from './parts/PartyFields';
import { submitApplication } from './submitApplication';

/**
 * Here items holds what the user can choose from, while earlierItems holds what the earlier
 * application contained. For a new application earlierItems is empty.
 */
type InitialData = { application: Application; items: InsuranceItem[]; earlierItems: InsuranceItem[] };

/** Loads the insurance types and, for an earlier application, the types that were selected in it. */
async function loadInitialData({ basicsInfo, params }: TypeSelectionParams): Promise<ServerReply<InitialData>> {
  const service = api.logisticsInsuranceApi;
  const applyNo = params?.applyTransactionNo;
  // Both requests run at the same time. Without an application number the second slot is simply
  // undefined, so the checks below must accept a missing earlierReply as normal and not as a
  // failure.
  const [typesReply, earlierReply] = await Promise.all([
    requireData(service.listInsuranceTypes()),
    applyNo ? requireData(service.queryAppApplyDetail(applyNo)) : undefined,
  ]);
  // A failed reply is passed on with its data removed, which also satisfies the InitialData type.
  // The server's message is preferred, and the fixed text covers an empty one.
  if (!typesReply.success) return { ...typesReply, msg: typesReply.msg || '保险数据查询失败!', data: undefined };
  if (earlierReply && !earlierReply.success) return { ...earlierReply, data: undefined };
  // Details handed over by the previous step win over the stored application, because they may
  // contain edits that the server doesn't have yet. With neither of them, the form starts from an
  // empty application whose number is ''.
  const application = basicsInfo ?? { ...toApplication(earlierReply?.data ?? {}), applyNo: applyNo ?? '' };
  const earlierItems = earlierReply?.data.insuranceTypeDTOS ?? [];
  // Comparing ids keeps a type from being listed twice. If types 1 and 2 are offered and the
  // earlier application had 2 and 5, the result is 1, 2 and 5.
  const offeredTypeIds = typesReply.data.map(typeIdOf);
  // Previously selected types stay available, even if the platform no longer offers them.
  const items = [...typesReply.data, ...earlierItems.filter((item) => !offeredTypeIds.includes(typeIdOf(item)))];
  return { ...typesReply, data: { application, items, earlierItems } };
}

/** The last step of an application: the user selects the insurance types and their amounts. */
export function FactoringChoiceInsuranceType({ route }: ScreenProps<'FactoringChoiceInsuranceType'>) {
  const { queryParams } = route.params;
  const result = useServerData(loadInitialData, queryParams);
  return <Loaded result={result}>{(data) => <InsuranceTypeForm {...data} queryParams={queryParams} />}</Loaded>;
}

function InsuranceTypeForm({ application, items, ...props }: InitialData & { queryParams: TypeSelectionParams }) {
  // Amounts from the route take precedence over the earlier application. The ?? operator matters
  // here: an empty object still counts as a selection, so a user who removed every type and comes
  // back doesn't see the earlier types selected again.
  const [{ holder, selectedAmounts }, changeSelection] = useFormRecord(() => ({
    holder: application.holder,
    selectedAmounts: props.queryParams.selectedAmounts ?? toSelectedAmounts(props.earlierItems),
  }));
  // Send each change to the previous step, so that a user who goes back to correct something keeps this selection.
  const changeHolder = (changes: Partial<InsuranceParty>) =>
    msg.emit(
      'insuranceChoice',
      changeSelection((previous) => ({
        ...previous,
        holder: withPartyChanges({ ...application, holder: previous.holder }, 'holder', changes).holder,
      })),
    );
  // Takes a function instead of a finished value, so that each change builds on the latest amounts
  // and leaves the holder untouched. The message carries what changeSelection returns, which is
  // why the update happens inside the emit call.
  const changeAmounts = (update: (previous: AmountsByTypeId) => AmountsByTypeId) =>
    msg.emit(
      'insuranceChoice',
      changeSelection((previous) => ({ ...previous, selectedAmounts: update(previous.selectedAmounts) })),
    );
  // Receives the company that was picked on the enterprise page and stores it as the holder, with
  // entName becoming the party's name. It goes through changeHolder, so the previous step hears of
  // this change as well.
  useBusResult('enterpriseSelectionCallback', ({ enterpriseId, entName = '' }) =>
    changeHolder({ enterpriseId, name: entName }),
  );

  // Stops at the first problem and shows it as a tip, checking the holder before the amounts.
  // Nothing is sent until both checks pass.
  function submit() {
    const error = validateHolder(holder);
    if (error) return tip(error);
    const itemWithoutAmount = findItemWithoutAmount([...items, ...props.earlierItems], selectedAmounts);
    if (itemWithoutAmount) return tip(`请填写${itemWithoutAmount.insuranceName}的保障金额`);
    // The holder lives in the form record, not in application, so it has to be merged in here.
    // Otherwise the request would contain the holder as it was when the form opened.
    const body = submissionOf({ ...application, holder }, items, selectedAmounts, store.userStore.enterpriseInfo);
    return submitApplication(props.queryParams, body, application.applyNo);
  }
  // The submit button stays disabled until at least one type has an entry in selectedAmounts. An
  // entry alone is enough to enable it, so a selected type whose amount is still missing is caught
  // in submit. Taps are handled while the keyboard is open, so a button in the form reacts to the
  // first tap.
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Collapse isCollapsed renderLeft={() => <Text style={styles.title}>基础信息</Text>}>
          <ApplicationSummary application={application} />
        </Collapse>
        <SectionCard>
          <PartyFields
            role="投保人"
            party={holder}
            onChange={changeHolder}
            onSelectCompany={() => goTo('FactoringEnterpriseChoice')}
          />
        </SectionCard>
        {insuranceGroups.map(({ code, title }) => (
          <InsuranceGroup
            key={code}
            title={title}
            items={items.filter(isInGroup(code))}
            selectedAmounts={selectedAmounts}
            onChange={changeAmounts}
          />
        ))}
      </ScrollView>
      <BottomSubmitBar title="提交" disabled={Object.keys(selectedAmounts).length === 0} onSubmit={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(24), padding: px2dp(24) },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
});
