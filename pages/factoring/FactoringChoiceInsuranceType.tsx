import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, msg, type ScreenProps, tip, useBusResult } from '@/app/navigation';
import { requireData, type ServerReply } from '@/app/request';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Collapse } from '@/business/insurance';
import { BottomSubmitBar, Loaded, SectionCard, Text, useFormRecord, useServerData } from '@/common';

import type { Application, Party, TypeChoiceParams } from './application';
import { type AppliedDetail, fromDetail, missingOf, withParty } from './draft';
import { ApplicationFacts } from './parts/ApplicationFacts';
import { InsuranceGroup } from './parts/InsuranceGroup';
import { PartyFields } from './parts/PartyFields';
import { submitApplication } from './submitting';
import { type Chosen, chosenOf, groups, idOf, inGroup, type InsuranceItem, submissionOf, withoutAmount } from './types';

type Choice = { application: Application; items: InsuranceItem[]; chosen: InsuranceItem[] };
type Detail = AppliedDetail & { insuranceTypeDTOS?: InsuranceItem[] | null };

/** Loads the insurance types and, for an earlier application, the types that were selected in it. */
async function load({ basicsInfo, params }: TypeChoiceParams): Promise<ServerReply<Choice>> {
  const service = api.logisticsInsuranceApi;
  const applyNo = params?.applyTransactionNo;
  const [types, earlier] = await Promise.all([
    requireData(service.listInsuranceTypes<InsuranceItem[]>()),
    applyNo ? requireData(service.queryAppApplyDetail<Detail>(applyNo)) : undefined,
  ]);
  if (!types.success) return { ...types, msg: types.msg || '保险数据查询失败!', data: undefined };
  if (earlier && !earlier.success) return { ...earlier, data: undefined };
  const application = basicsInfo ?? { ...fromDetail(earlier?.data ?? {}), applyNo: applyNo ?? '' };
  const chosen = earlier?.data.insuranceTypeDTOS ?? [];
  const listed = types.data.map(idOf);
  // Previously selected types stay available, even if the platform no longer offers them.
  const items = [...types.data, ...chosen.filter((item) => !listed.includes(idOf(item)))];
  return { ...types, data: { application, items, chosen } };
}

/** The last step of an application: the user selects the insurance types and their amounts. */
export function FactoringChoiceInsuranceType({ route }: ScreenProps<'FactoringChoiceInsuranceType'>) {
  const { queryParams } = route.params;
  const answer = useServerData(() => load(queryParams), queryParams);
  return <Loaded result={answer}>{(choice) => <TypeChoice {...choice} queryParams={queryParams} />}</Loaded>;
}

function TypeChoice({ application, items, ...props }: Choice & { queryParams: TypeChoiceParams }) {
  const [{ holder, chosen }, change] = useFormRecord(() => ({
    holder: application.holder,
    chosen: props.queryParams.chosen ?? chosenOf(props.chosen),
  }));
  // Send each change to the previous step, so that a user who goes back to correct something keeps this selection.
  const changeHolder = (part: Partial<Party>) =>
    msg.emit(
      'insuranceChoice',
      change((previous) => ({
        ...previous,
        holder: withParty({ ...application, holder: previous.holder }, 'holder', part).holder,
      })),
    );
  const choose = (next: (now: Chosen) => Chosen) =>
    msg.emit(
      'insuranceChoice',
      change((previous) => ({ ...previous, chosen: next(previous.chosen) })),
    );
  useBusResult('enterpriseSelectionCallback', ({ enterpriseId, entName = '' }) =>
    changeHolder({ enterpriseId, name: entName }),
  );

  function submit() {
    const missing = missingOf(holder);
    if (missing) return tip(missing);
    const empty = withoutAmount([...items, ...props.chosen], chosen);
    if (empty) return tip(`请填写${empty.insuranceName}的保障金额`);
    const body = submissionOf({ ...application, holder }, items, chosen, store.userStore.enterpriseInfo);
    return submitApplication(props.queryParams, body, application.applyNo);
  }
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Collapse isCollapsed renderLeft={() => <Text style={styles.title}>基础信息</Text>}>
          <ApplicationFacts application={application} />
        </Collapse>
        <SectionCard>
          <PartyFields
            role="投保人"
            party={holder}
            onChange={changeHolder}
            chooseCompany={() => goTo('FactoringEnterpriseChoice')}
          />
        </SectionCard>
        {groups.map(({ code, title }) => (
          <InsuranceGroup
            key={code}
            title={title}
            items={items.filter(inGroup(code))}
            chosen={chosen}
            onChange={choose}
          />
        ))}
      </ScrollView>
      <BottomSubmitBar title="提交" disabled={Object.keys(chosen).length === 0} onSubmit={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(24), padding: px2dp(24) },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
});
