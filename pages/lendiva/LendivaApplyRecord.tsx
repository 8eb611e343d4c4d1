/*
 * Switches between two paged lists that share one set of filters and one ref, with kind deciding
 * which list is mounted and which states can be chosen. From the driver list, a company can
 * approve an application, reject it through a separate dialog, or submit it for factoring.
 * Approval and factoring continue to a contract when they succeed. Changed filters reach the lists
 * through their params, while the refresh event and a second press on the current tab reload
 * through the ref.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goBack, goTo, hideOverlay, type ScreenProps, showMessageBox, useBusEvent } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { lendivaDriverApi } from '@/business/loan';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import {
  DropdownFilter,
  type DropdownOption,
  type ListHandle,
  QVHeader,
  useServerData,
  useToday,
  withProgress,
} from '@/common';

import type { ApplicationDecision, DriverApplication } from './apiTypes';
import { factoryTypeCode, openContract } from './applications';
import { showFailureReason, showFailureWithHelp } from './failures';
import { getLastMonthsRange, timeOptions, toFilterOptions } from './filters';
import { DriverApplyItem } from './parts/DriverApplyItem';
import { FactoringApplyItem } from './parts/FactoringApplyItem';
import { KindTabs } from './parts/KindTabs';
import { RejectionDialog } from './parts/RejectionDialog';
import { useEnterpriseId } from './useEnterpriseId';

/**
 * The position in this array is the value of kind: 0 for drivers and 1 for factoring. The rest of
 * the screen relies on these numbers, so the order must not change.
 */
const kindLabels = ['司机申请', '保理申请'] as const;
/**
 * These states are left out of the driver filter's options only. The list request isn't narrowed
 * by them.
 */
const hiddenDriverStateCodes = ['BE_LOAN', 'COMPLETE'];

/**
 * Lists the loan applications of a company's drivers, which the company approves or rejects here, and the applications
 * that were sent to the lender, including the company's own.
 */
export const LendivaApplyRecord = observer(function LendivaApplyRecord({ route }: ScreenProps<'LendivaApplyRecord'>) {
  const enterpriseId = useEnterpriseId();
  // One ref is enough because only one of the two lists is mounted at a time.
  const listRef = useRef<ListHandle>(null);
  const driverStatesResult = useServerData(lendivaDriverApi.DriverApplyAppStateEnum);
  const factoringStatesResult = useServerData(lendivaDriverApi.getDictByClassName, 'AppApplyStateEnums');
  useToday();
  const [kind, setKind] = useState(route.params.kind ?? 0);
  // Indexed by kind, so each tab remembers its own state filter. The time filter below is a single
  // value that applies to both tabs.
  const [selectedStates, setSelectedStates] = useState<readonly (DropdownOption<string> | undefined)[]>([]);
  const [timeOption, setTimeOption] = useState<DropdownOption<number | undefined>>();
  // Doubles as the dialog's visibility: the rejection dialog is shown exactly while an application
  // is set here.
  const [applicationToReject, setApplicationToReject] = useState<DriverApplication>();
  // Does nothing while no list is mounted, because the ref is then null.
  const reload = () => listRef.current?._init();
  useBusEvent('refreshLendivaApplyRecord', reload);

  function changeKind(newKind: number) {
    // Close an open filter, because its options belong to the other list.
    hideOverlay();
    // Setting the same kind again changes nothing in React, so pressing the current tab has to
    // reload explicitly. Switching to the other tab needs no reload, because its list has a
    // different key and is mounted anew.
    if (newKind === kind) reload();
    setKind(newKind);
  }
  // An open filter is an overlay, so it is closed first and doesn't stay behind when the page is
  // left.
  function handleBack() {
    hideOverlay();
    goBack();
  }

  async function approve({ id: driverApplyId }: DriverApplication) {
    const decision: ApplicationDecision = { driverApplyId, applyState: 'LOGISTICS_APPROVE', enterpriseId };
    // Opening the contract needs reply.data, which is why the request goes through requireData.
    const reply = await withProgress('生成合同中...', () =>
      requireData(lendivaDriverApi.logisticsAuditDriverApply(decision)),
    );
    // The return keeps the failure message below from showing after a successful approval.
    if (reply.success) return openContract(enterpriseId, reply.data, 'LendivaApplyRecord');
    showFailureReason(reply, '审核失败!');
  }

  async function reject(opinion: string) {
    // The dialog that calls this is mounted only while an application is set, so the empty id is a
    // fallback that mainly satisfies the type.
    const decision: ApplicationDecision = {
      driverApplyId: applicationToReject?.id ?? '',
      applyState: 'LOGISTICS_REJECT',
      opinion,
      enterpriseId,
    };
    const reply = await lendivaDriverApi.logisticsAuditDriverApply(decision);
    // Cleared after the reply, so the dialog stays mounted during the request. It closes on
    // failure too, and the reason is then shown without it.
    setApplicationToReject(undefined);
    if (!reply.success) showFailureReason(reply, '审核失败!');
  }

  // Sends only the id, since the application already exists, and then continues to the contract as
  // an approval does.
  async function submitFactoring({ id }: DriverApplication) {
    const reply = await withProgress('生成合同中...', () =>
      requireData(lendivaDriverApi.resubmitDriverApplyAgency(id)),
    );
    if (reply.success) openContract(enterpriseId, reply.data, 'LendivaApplyRecord');
    else showFailureWithHelp(reply);
  }

  const showDecisionDialog = (application: DriverApplication) =>
    showMessageBox({
      title: '审核申请',
      text: '是否通过该申请？',
      headerCancel: true,
      okText: '通过',
      okFn: () => approve(application),
      cancelText: '拒绝',
      // Refusing here sends nothing yet. It only opens the dialog that collects the opinion, and
      // reject() sends the decision from there.
      cancelFn: () => setApplicationToReject(application),
    });

  const statesResult = kind ? factoringStatesResult : driverStatesResult;
  const selectedState = selectedStates[kind];
  // With no state chosen, appState is an empty string, and the date range is worked out from the
  // chosen number of months. Both lists spread these params into their own.
  const filterParams = {
    ...getLastMonthsRange(timeOption?.value),
    appState: selectedState?.value ?? '',
  };
  // Choosing a state replaces only the current tab's entry: if kind is 1 and the stored pair is
  // [A, B], choosing C gives [A, C]. The state options are filtered by hiddenDriverStateCodes only
  // when kind is 0.
  return (
    <View style={styles.page}>
      <QVHeader title="申请记录" onLeftMenuPress={handleBack} />
      <KindTabs labels={kindLabels} selectedIndex={kind} onSelect={changeKind} />
      <View style={styles.filters}>
        <DropdownFilter
          placeholder="全部状态"
          dataSource={toFilterOptions(
            statesResult.data?.filter(({ code }) => kind || !hiddenDriverStateCodes.includes(code)),
          )}
          load={statesResult.reload}
          value={selectedState}
          onPress={(option) => setSelectedStates((previous) => (kind ? [previous[0], option] : [option, previous[1]]))}
        />
        <DropdownFilter placeholder="选择时间" dataSource={timeOptions} value={timeOption} onPress={setTimeOption} />
      </View>
      {kind === 0 ? (
        <FinanceRecordList
          key="driver"
          ref={listRef}
          {...lists.lendiva.pageDriverApplyList}
          params={{ logisticsEnterpriseId: enterpriseId, ...filterParams }}
        >
          {(application) => (
            <DriverApplyItem
              data={application}
              onclick={() => goTo('ApplyDetailForDriverScreen', { item: application })}
              examine={() => showDecisionDialog(application)}
              submitFactoring={() => submitFactoring(application)}
            />
          )}
        </FinanceRecordList>
      ) : (
        <FinanceRecordList
          key="factoring"
          ref={listRef}
          {...lists.lendiva.pageLendivaApplyRepay}
          params={{ enterpriseId, factoryTypeCode, repayStatus: 0, states: [1, 2, 3], type: 0, ...filterParams }}
        >
          {(application) => (
            <FactoringApplyItem
              data={application}
              onclick={() => goTo('LendivaApplyDetailed', { applyData: { ...application, state: 0 } })}
            />
          )}
        </FinanceRecordList>
      )}
      {applicationToReject ? (
        <RejectionDialog onClose={() => setApplicationToReject(undefined)} onReject={reject} />
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  filters: { flexDirection: 'row', marginTop: px2dp(2), backgroundColor: Colors.fill1 },
});
