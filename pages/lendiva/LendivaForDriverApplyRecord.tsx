/*
 * Shows the driver's applications as cards that can be filtered by state and period. Both filters
 * live in component state and are merged into the `params` of the record list on each render, and
 * the list calls `renderRow` for its cards. A tap on a card opens the detail page. A cancellation
 * goes from the card's button through a confirmation to the server, after which the list is reset
 * through `listRef`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { lendivaDriverApi } from '@/business/loan';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import {
  Button,
  DropdownFilter,
  type DropdownOption,
  type ListHandle,
  QVHeader,
  Text,
  Touchable,
  useServerData,
  useToday,
} from '@/common';

import { detailViewCodeOf, type OwnApplication, ownApplicationStateColorOf } from './driverRecords';
import { getLastMonthsRange, timeOptions, toFilterOptions } from './filters';
import { ApplyStepBar } from './parts/ApplyStepBar';

/**
 * Lists a driver's loan applications and their progress. Until the company has decided, the driver can cancel them.
 */
export function LendivaForDriverApplyRecord() {
  // Gives `cancelApplication` a handle on the list. The optional call there covers the case that
  // the list is no longer mounted when the reply arrives.
  const listRef = useRef<ListHandle>(null);
  const statesResult = useServerData(lendivaDriverApi.DriverApplyAppStateEnum);
  useToday();
  // Both filters start out undefined, so the first load uses the fallback for `appState` and calls
  // `getLastMonthsRange` with undefined.
  const [selectedState, setSelectedState] = useState<DropdownOption<string>>();
  const [timeOption, setTimeOption] = useState<DropdownOption<number | undefined>>();

  // The list starts over after a refusal too, because a refusal can mean that the application has
  // changed on the server since the card was drawn.
  async function cancelApplication(id: string) {
    const reply = await lendivaDriverApi.driverCancelApply(id);
    if (!reply.success) tip(reply.msg);
    listRef.current?._init();
  }
  const confirmCancellation = (id: string) =>
    showMessageBox({
      title: '提示',
      text: '确定取消该申请吗？',
      cancelText: '再想想',
      okText: '确定',
      okFn: () => cancelApplication(id),
    });

  // The card reads two separate fields: `appState` gives the label and its colour, while `state`
  // drives the step bar and decides whether the cancel button appears. The detail page gets a copy
  // in which `state` is replaced by the result of `detailViewCodeOf`, so code there must not
  // expect the object used here. Cancelling sends `id`, even when the card displays
  // `agencyApplyNo`.
  const renderRow = (application: OwnApplication) => (
    <Touchable
      onPress={() =>
        goTo('LendivaForDriverApplyDetailed', { applyData: { ...application, state: detailViewCodeOf(application) } })
      }
      style={styles.card}
    >
      <View style={styles.row}>
        <Text style={styles.smallText}>{`申请编号: ${application.agencyApplyNo || application.id || '--'}`}</Text>
        <Text style={[styles.state, { color: ownApplicationStateColorOf(application.appState) }]}>
          {application.appState?.name}
        </Text>
      </View>
      <View style={styles.row}>
        <Text style={styles.amount}>{`￥${parseFormatNum(application.borrowMoney)}`}</Text>
        <Text style={styles.smallText}>{`分${application.period ?? 0}期`}</Text>
      </View>
      <ApplyStepBar state={application.state} />
      <View style={styles.row}>
        <Text style={styles.smallText}>{application.createTime}</Text>
        {application.state?.code === 'BE_LOGISTICS_AUDIT' && (
          <Button.Submit
            text="取消申请"
            onClick={() => confirmCancellation(application.id)}
            boxStyle={styles.button}
            btnTextStyle={styles.buttonText}
          />
        )}
      </View>
    </Touchable>
  );

  return (
    <View style={styles.page}>
      <QVHeader title="申请记录" />
      <View style={styles.filters}>
        <DropdownFilter
          placeholder="全部状态"
          dataSource={toFilterOptions(statesResult.data)}
          load={statesResult.reload}
          value={selectedState}
          onPress={setSelectedState}
        />
        <DropdownFilter placeholder="选择时间" dataSource={timeOptions} value={timeOption} onPress={setTimeOption} />
      </View>
      <FinanceRecordList
        ref={listRef}
        {...lists.lendiva.pageMyLendivaApply}
        params={{
          appState: selectedState?.value ?? '',
          ...getLastMonthsRange(timeOption?.value),
        }}
      >
        {renderRow}
      </FinanceRecordList>
    </View>
  );
}

/**
 * The button's radius is half its height (30 of 60), which gives it fully rounded ends.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  filters: { flexDirection: 'row', backgroundColor: Colors.fill1 },
  card: { gap: px2dp(12), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  smallText: { fontSize: px2dp(26), color: Colors.text3 },
  amount: { fontSize: px2dp(44), fontWeight: 'bold' },
  state: { fontSize: px2dp(28), fontWeight: 'bold' },
  button: {
    width: px2dp(170),
    height: px2dp(60),
    borderRadius: px2dp(30),
    borderWidth: 1,
    borderColor: Colors.border2,
    backgroundColor: Colors.fill1,
  },
  buttonText: { fontSize: px2dp(26), color: Colors.text5 },
});
