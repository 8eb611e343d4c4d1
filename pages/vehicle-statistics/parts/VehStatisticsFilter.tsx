import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useLatest } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import {
  FilterCheck,
  FilterTime,
  QVFilter,
  QVSearchBar,
  type SearchBarHandle,
  Text,
  Touchable,
  useNewDay,
} from '@/common';
import { quickRangeDates } from '@/common/filter/ranges';
import { Picture } from '@/images';
import { Icon } from '@/ui-kit';

import { type Edited, firstEdited, usedIn } from '../statisticsFilter';

import { FleetChooser } from './FleetChooser';

const pause = 1000;

/**
 * The search by plate and the filter for the statistics. A search also applies filter changes that the user has not
 * confirmed yet.
 */
export function VehStatisticsFilter({ search }: { search: (edited: Edited) => unknown }) {
  const [edited, setEdited] = useState(firstEdited);
  const [shown, setShown] = useState<'filter' | 'fleets'>();
  const [openedGroup, setOpenedGroup] = useState<string>();
  const bar = useRef<SearchBarHandle>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useLatest(edited);
  useEffect(() => () => clearTimeout(timer.current), []);

  const set = (name: string, value: unknown) => setEdited((previous) => ({ ...previous, [name]: value }));
  useNewDay(() => {
    const range = edited.timesArr.find(({ isClick }) => isClick);
    const [startTime, endTime] = (range && quickRangeDates(range)) || [edited.startTime, edited.endTime];
    if (startTime === edited.startTime && endTime === edited.endTime) return;
    const moved = { ...edited, startTime, endTime };
    setEdited(moved);
    search(moved);
  });
  function type(carNo: string) {
    set('carNo', carNo);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => search(latest.current), pause);
  }
  function submit() {
    clearTimeout(timer.current);
    setShown(undefined);
    return search(edited);
  }
  function reset() {
    clearTimeout(timer.current);
    bar.current?.clear();
    setEdited(firstEdited());
  }

  const isChoosing = shown === 'fleets';
  const back = () => setShown('filter');
  const leftButton = (
    <Touchable accessibilityRole="button" accessibilityLabel="返回筛选" hitSlop={12} onPress={back}>
      <Picture name="iconLeftBlack" />
    </Touchable>
  );
  return (
    <>
      <QVSearchBar
        ref={bar}
        placeholder="请输入车牌号"
        showAction
        isBtnIcon
        btnStatus={Boolean(shown)}
        filterNumber={usedIn(edited)}
        onChange={type}
        onSearch={() => setShown(shown ? undefined : 'filter')}
      />
      <QVFilter
        visible={Boolean(shown)}
        title={isChoosing ? '选择所属车队' : '全部筛选'}
        changeVisible={isChoosing ? back : () => setShown(undefined)}
        isBtn={!isChoosing}
        renderLeft={isChoosing ? () => leftButton : undefined}
        renderRight={isChoosing ? () => <></> : undefined}
        submit={submit}
        reset={reset}
      >
        {isChoosing ? (
          <FleetChooser
            chosen={edited.fleet}
            opened={openedGroup}
            onOpen={setOpenedGroup}
            onChoose={(fleet) => {
              set('fleet', fleet);
              back();
            }}
          />
        ) : (
          <>
            <FilterTime
              title="统计周期"
              list={edited.timesArr}
              startTime={edited.startTime}
              endTime={edited.endTime}
              onChange={set}
            />
            <Touchable accessibilityRole="button" onPress={() => setShown('fleets')} style={styles.row}>
              <Text style={styles.title}>所属车队</Text>
              <Text style={[styles.value, !edited.fleet && styles.missing]}>{edited.fleet?.name ?? '选择车队'}</Text>
              <Icon name="base-icon-chevron-right-big" size={28} color={Colors.text3} />
            </Touchable>
            <FilterCheck title="经营类型" list={edited.mainOrderStatus} listName="mainOrderStatus" onChange={set} />
            <FilterCheck title="运营关系" list={edited.isDeleteOptions} listName="isDeleteOptions" onChange={set} />
          </>
        )}
      </QVFilter>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    height: px2dp(92),
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: px2dp(16),
    paddingHorizontal: px2dp(34),
  },
  title: { flex: 1, fontSize: px2dp(28), fontWeight: '500', color: Colors.text5 },
  value: { marginRight: px2dp(8), fontSize: px2dp(28), color: Colors.text5 },
  missing: { color: Colors.text3 },
});
