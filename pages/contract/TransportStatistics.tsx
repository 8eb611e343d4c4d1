/*
 * Shows three charts of a customer's shipments, all for the same period, and lets the user share a
 * mini program link. The period is either one of the preset options, applied at once, or a custom
 * one edited in a picker. Edits in the picker go to a separate draft, so the charts keep the
 * applied period until the user confirms. The tags and the date line above the charts show the
 * current choice.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { config, settings } from '@/app/config';
import { wechat } from '@/app/host';
import { type ScreenProps, tip } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { FilterTime, HeaderButton, QVFilter, QVHeader, QVTag, Text, useToday } from '@/common';
import { Picture } from '@/images';

import { TransportStatisticsChart } from './parts/TransportStatisticsChart';
import { formatLongDate, getPastPeriod, type Period, periodOptions } from './statistics';

/**
 * Has to equal the code of the custom entry in `periodOptions`, because selecting that entry opens
 * the picker instead of applying a period.
 */
const customPeriodCode = 4;

/** Shares a link to the mini program, where customers can view their shipments themselves. */
async function shareMiniProgram() {
  if (!settings.sharePage) return tip('暂不支持分享');
  // The `await` has to stay inside the `try`; without it, a rejected share would not be caught
  // here.
  try {
    await wechat.shareMiniProgram({
      title: store.userStore.enterpriseInfo.entName ?? '',
      miniProgramId: settings.shareMiniProgramId,
      type: 0,
      webpageUrl: settings.sharePage,
      thumbImageUrl: `${config.fileUrl}${settings.sharePictureId}&x-oss-process=image/resize,h_100`,
      scene: 0,
    });
  } catch {
    // The user closed the share sheet.
  }
}

/** How much a customer has shipped, how much of it has arrived, and how much is still on the road. */
export function TransportStatistics({ route }: ScreenProps<'TransportStatistics'>) {
  // Without an `ownerId` no chart is rendered, but the header and period selection still work.
  const { ownerId } = route.params;
  useToday();
  const [{ days, ...selection }, setSelection] = useState<{ code: number; days: number; period?: Period }>(
    periodOptions[0],
  );
  // A custom period is fixed and takes precedence, so its `days` of 0 is never used. A preset
  // without a period is computed from `days` on each render, which lets it move along with the
  // date.
  const period = selection.period ?? getPastPeriod(days);
  // Undefined until the picker is first opened, and kept after it closes.
  const [draftPeriod, setDraftPeriod] = useState<Period>();
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  // The custom tag is highlighted as soon as the picker opens. Closing the picker without
  // confirming moves the highlight back to the applied option.
  const highlightedCode = isPickerOpen ? customPeriodCode : selection.code;

  function selectPeriodOption(option: (typeof periodOptions)[number]) {
    if (option.code !== customPeriodCode) return setSelection(option);
    // The first opening starts from the period on display. Later ones continue with the last
    // draft: if the user changes the start date and closes the picker without confirming, the
    // charts don't change, but the new start date is there again next time.
    setDraftPeriod(draftPeriod ?? period);
    setIsPickerOpen(true);
  }
  function applyDraftPeriod() {
    // The check also narrows the type; `selectPeriodOption` sets a draft before it opens the
    // picker.
    if (draftPeriod) setSelection({ code: customPeriodCode, days: 0, period: draftPeriod });
    setIsPickerOpen(false);
  }
  // The picker's `onChange` replaces one end of the draft, named by `name`, and leaves the other
  // as it is. Closing the picker goes through `changeVisible`, which doesn't touch the selection.
  return (
    <View style={styles.page}>
      <QVHeader
        title="运输统计"
        renderRight={() => <HeaderButton text="分享给客户" icon="iconShareBlue" onClick={shareMiniProgram} />}
      />
      <View style={styles.header}>
        <View style={styles.tags}>
          {periodOptions.map((option) => (
            <QVTag
              key={option.code}
              name={option.name}
              type={option.code === highlightedCode ? 'blue' : 'transparent'}
              size="small"
              onPress={() => selectPeriodOption(option)}
              style={styles.tag}
            />
          ))}
        </View>
        <View style={styles.period}>
          <Picture name="base-icon-calendar-fill" size={px2dp(28)} color={Colors.text3} />
          <Text
            style={styles.dates}
          >{`统计时间：${formatLongDate(period.startTime)} - ${formatLongDate(period.endTime)}`}</Text>
        </View>
      </View>
      {ownerId ? (
        <ScrollView contentContainerStyle={styles.content}>
          <TransportStatisticsChart ownerId={ownerId} status="" period={period} initialChartKindCode={1} />
          <TransportStatisticsChart ownerId={ownerId} status={1} period={period} initialChartKindCode={2} />
          <TransportStatisticsChart ownerId={ownerId} status={2} period={period} initialChartKindCode={3} />
        </ScrollView>
      ) : null}
      <QVFilter
        visible={isPickerOpen}
        changeVisible={() => setIsPickerOpen(false)}
        title="统计时间"
        isBtn={false}
        renderRight={() => <HeaderButton text="确定" onClick={applyDraftPeriod} />}
      >
        <FilterTime
          title="起止日期"
          {...draftPeriod}
          onChange={(name, value) => setDraftPeriod((previous) => previous && { ...previous, [name]: value })}
        />
      </QVFilter>
    </View>
  );
}

/**
 * `flex: 1` on `tag` divides the row equally among the period options.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  header: { gap: px2dp(20), padding: px2dp(24), backgroundColor: Colors.fill1 },
  tags: { flexDirection: 'row', gap: px2dp(16) },
  tag: { flex: 1, height: px2dp(60), justifyContent: 'center' },
  period: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  dates: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  content: { paddingBottom: px2dp(40) },
});
