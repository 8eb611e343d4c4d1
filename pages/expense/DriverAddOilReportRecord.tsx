import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { goHome } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { HeaderButton, QVHeader, Text, Touchable, useStateForToday } from '@/common';
import { Picture } from '@/images';

import { lastDays } from './costs';
import { ReportRecords } from './parts/ReportRecords';
import { noPick, ReportStatusSheet } from './parts/ReportStatusSheet';
import { ReportTimeRangeSheet } from './parts/ReportTimeRangeSheet';

const leave = () => goHome();
const first = {
  isShowTimeSelect: false,
  isShowTypeSelect: false,
  applyStateObj: noPick,
  whetherReimburseObj: noPick,
};

/** Lists all fuel and urea costs that a driver has reported. A menu entry opens this page. */
export function DriverAddOilReportRecord() {
  const [days, setDays] = useStateForToday(() => lastDays(15));
  const [choices, setChoices] = useState(first);
  const { isShowTimeSelect, isShowTypeSelect, applyStateObj, whetherReimburseObj } = choices;
  const change = (field: keyof typeof first, value: unknown) =>
    setChoices((previous) => ({ ...previous, [field]: value }));
  useBackKey(leave);

  const stateButton = (
    <Touchable
      accessibilityRole="button"
      hitSlop={10}
      onPress={() => change('isShowTypeSelect', true)}
      style={styles.key}
    >
      <Text style={styles.keyText}>{applyStateObj.name}</Text>
      <Picture name="iconDownGray" size={px2dp(20)} />
    </Touchable>
  );
  return (
    <View style={styles.page}>
      <QVHeader
        title="加油记录"
        onLeftMenuPress={leave}
        renderRight={() => <HeaderButton text="选择时间" onClick={() => change('isShowTimeSelect', true)} />}
      />
      <ReportRecords
        isFuelList
        search={{ days, state: applyStateObj.code ?? undefined, paid: whetherReimburseObj.code ?? undefined }}
        beside={stateButton}
      />
      {isShowTimeSelect ? (
        <ReportTimeRangeSheet
          startDate={days.startTime}
          endDate={days.endTime}
          onChange={change}
          confirm={(startTime, endTime) => setDays({ startTime, endTime })}
        />
      ) : null}
      {isShowTypeSelect ? (
        <ReportStatusSheet applyStateObj={applyStateObj} whetherReimburseObj={whetherReimburseObj} onChange={change} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  key: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  keyText: { fontSize: px2dp(26), color: Colors.text4 },
});
