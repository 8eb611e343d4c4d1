import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goBack, goTo, hideOverlay, messageBox, type ScreenProps, useBusEvent } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { type DictionaryEntry, lendivaDriverApi } from '@/business/loan';
import { LoanList } from '@/business/loan/LoanList';
import {
  DropdownFilter,
  type DropdownOption,
  type ListHandle,
  QVHeader,
  useServerData,
  useToday,
  withProgress,
} from '@/common';

import { type DriverApply, factoryTypeCode, openContract } from './applications';
import { tellWhyRefused, tellWithHelp } from './failures';
import { lastMonths, optionsOf, timeOptions } from './filters';
import { DriverApplyItem } from './parts/DriverApplyItem';
import { type FactoringApply, FactoringApplyItem } from './parts/FactoringApplyItem';
import { KindSwitch } from './parts/KindSwitch';
import { RefusalBox } from './parts/RefusalBox';
import { useEnterpriseId } from './useEnterpriseId';

const kinds = ['司机申请', '保理申请'] as const;
const paidOut = ['BE_LOAN', 'COMPLETE'];

/**
 * Lists the loan applications of a company's drivers, which the company approves or rejects here, and the applications
 * that were sent to the lender, including the company's own.
 */
export const LendivaApplyRecord = observer(function LendivaApplyRecord({ route }: ScreenProps<'LendivaApplyRecord'>) {
  const enterpriseId = useEnterpriseId();
  const list = useRef<ListHandle>(null);
  const driverStates = useServerData(() => lendivaDriverApi.DriverApplyAppStateEnum<DictionaryEntry[] | null>());
  const companyStates = useServerData(() =>
    lendivaDriverApi.getDictByClassName<DictionaryEntry[] | null>('AppApplyStateEnums'),
  );
  useToday();
  const [kind, setKind] = useState(route.params.kind ?? 0);
  const [chosen, setChosen] = useState<readonly (DropdownOption<string> | undefined)[]>([]);
  const [time, setTime] = useState<DropdownOption<number | undefined>>();
  const [refused, setRefused] = useState<DriverApply>();
  const reload = () => list.current?._init();
  useBusEvent('refreshLendivaApplyRecord', reload);

  function changeKind(next: number) {
    // Close an open filter, because its options belong to the other list.
    hideOverlay();
    if (next === kind) reload();
    setKind(next);
  }
  function leave() {
    hideOverlay();
    goBack();
  }

  async function approve({ id: driverApplyId }: DriverApply) {
    const answer = { driverApplyId, applyState: 'LOGISTICS_APPROVE', enterpriseId };
    const reply = await withProgress('生成合同中...', () =>
      requireData(lendivaDriverApi.logisticsAuditDriverApply<string>(answer)),
    );
    if (reply.success) return openContract(enterpriseId, reply.data, 'LendivaApplyRecord');
    tellWhyRefused(reply, '审核失败!');
  }

  async function refuse(opinion: string) {
    const answer = { driverApplyId: refused?.id ?? '', applyState: 'LOGISTICS_REJECT', opinion, enterpriseId };
    const reply = await lendivaDriverApi.logisticsAuditDriverApply(answer);
    setRefused(undefined);
    if (!reply.success) tellWhyRefused(reply, '审核失败!');
  }

  async function submitFactoring({ id }: DriverApply) {
    const reply = await withProgress('生成合同中...', () =>
      requireData(lendivaDriverApi.resubmitDriverApplyAgency<string>(id)),
    );
    if (reply.success) openContract(enterpriseId, reply.data, 'LendivaApplyRecord');
    else tellWithHelp(reply);
  }

  const examine = (apply: DriverApply) =>
    messageBox({
      title: '审核申请',
      text: '是否通过该申请？',
      headerCancel: true,
      okText: '通过',
      okFn: () => approve(apply),
      cancelText: '拒绝',
      cancelFn: () => setRefused(apply),
    });

  const states = kind ? companyStates : driverStates;
  const state = chosen[kind];
  const narrowed = {
    ...lastMonths(time?.value),
    appState: state?.value ?? '',
  };
  return (
    <View style={styles.page}>
      <QVHeader title="申请记录" onLeftMenuPress={leave} />
      <KindSwitch kinds={kinds} chosen={kind} onChoose={changeKind} />
      <View style={styles.filters}>
        <DropdownFilter
          placeholder="全部状态"
          dataSource={optionsOf(states.data?.filter(({ code }) => kind || !paidOut.includes(code)))}
          load={states.reload}
          value={state}
          onPress={(option) => setChosen((previous) => (kind ? [previous[0], option] : [option, previous[1]]))}
        />
        <DropdownFilter placeholder="选择时间" dataSource={timeOptions} value={time} onPress={setTime} />
      </View>
      {kind === 0 ? (
        <LoanList
          key="driver"
          ref={list}
          {...lists.lendiva.pageDriverApplyList}
          params={{ logisticsEnterpriseId: enterpriseId, ...narrowed }}
        >
          {(apply: DriverApply) => (
            <DriverApplyItem
              data={apply}
              onclick={() => goTo('ApplyDetailForDriverScreen', { item: apply })}
              examine={() => examine(apply)}
              submitFactoring={() => submitFactoring(apply)}
            />
          )}
        </LoanList>
      ) : (
        <LoanList
          key="company"
          ref={list}
          {...lists.lendiva.pageLendivaApplyRepay}
          params={{ enterpriseId, factoryTypeCode, repayStatus: 0, states: [1, 2, 3], type: 0, ...narrowed }}
        >
          {(apply: FactoringApply) => (
            <FactoringApplyItem
              data={apply}
              onclick={() => goTo('LendivaApplyDetailed', { applyData: { ...apply, state: 0 } })}
            />
          )}
        </LoanList>
      )}
      {refused ? <RefusalBox onClose={() => setRefused(undefined)} onRefuse={refuse} /> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  filters: { flexDirection: 'row', marginTop: px2dp(2), backgroundColor: Colors.fill1 },
});
