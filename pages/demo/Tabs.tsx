/*
 * Demo page that stacks the shared tab bars so that their styles can be compared. The lists are
 * constants and the selected tab is a fixed prop, with no handler that would report a change to
 * the page.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';
import { bizComponents, HeadTabs, QVSubsection, QVTabs } from '@/common';

import { Case } from './parts/Case';

/**
 * Each code equals its position in the list, so the number 1 means 未完成 both as a code and as an
 * index.
 */
const states = [
  { name: '全部', code: 0 },
  { name: '未完成', code: 1 },
  { name: '已完成', code: 2 },
];
/**
 * `current` counts from 0, so 4 selects the fifth name, 待签收.
 */
const manyStates = ['全部', '待接单', '已接单待装货', '运输中', '待签收', '已完成', '已取消'].map((name) => ({ name }));
/**
 * The `HeadTabs` components take the same states under other field names, `tab` and `type`.
 */
const tabSources = states.map(({ name, code }) => ({ tab: name, type: code }));

/** The tab bars in their different styles. */
export const Tabs = () => (
  <View style={styles.page}>
    <QVTabs list={states} />
    <View style={styles.gap} />
    <Case fullWidth title="scrollable，当前为第五个">
      <QVTabs list={manyStates} scrollable current={4} />
    </Case>
    <Case fullWidth title="有不可用的一项">
      <QVTabs list={[...states, { name: '不可用', disabled: true }]} current={1} />
    </Case>
    <Case title="QVSubsection">
      <QVSubsection list={[{ name: '日' }, { name: '月' }]} />
    </Case>
    <Case title="QVSubsection，subsection">
      <QVSubsection list={states} mode="subsection" current={1} />
    </Case>
    <Case fullWidth title="HeadTabs">
      <HeadTabs tabSources={tabSources} status={1} />
    </Case>
    <Case fullWidth title="bizComponents.HeadTabs">
      <bizComponents.HeadTabs tabSources={tabSources} status={2} />
    </Case>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 }, gap: { height: 20 } });
