/*
 * Demo page with two ways to build a filter. `SearchFilterBar` gets a description of its sections
 * and reports the text and the selection, which the page prints as JSON. `QVFilter` is only a
 * frame here: its fields are put together one by one, read from this page's state and write back
 * through `setValue` or a setter of their own.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import {
  Button,
  FilterCheck,
  FilterInput,
  FilterInputTwo,
  type FilterOption,
  FilterTime,
  QVFilter,
  SearchBtn,
  SearchFilterBar,
  Text,
} from '@/common';

import { Case } from '../parts/Case';

/**
 * `map` passes the index as the second argument, so the position becomes the value: 待接单 is 0 and
 * 运输中 is 2.
 */
const createOption = (name: string, index: number): FilterOption => ({ name, val: index, isClick: false });
const states = ['待接单', '已接单', '运输中', '待签收', '已完成', '已取消'].map(createOption);
const lengths = ['4.2米', '6.8米', '7.7米', '8.6米', '9.6米', '13米', '17.5米', '不限车长'].map(createOption);
const ranges = ['今天', '近3天', '近7天', '近1月'].map(createOption);

/**
 * `listName` and `isExpandName` below repeat these keys. A misspelt name would make `setValue` add
 * a new key and leave the displayed list as it was.
 */
const initialValues = {
  states,
  lengths,
  lengthsExpand: false,
  timesArr: ranges,
  startTime: '',
  endTime: '',
  plate: '',
};

const sections = {
  state: {
    title: '运单状态',
    options: [
      { name: '运输中', val: 1 },
      { name: '已完成', val: 2 },
    ],
  },
  creationDates: { title: '创建日期', ranges: ['今天', '近3天', '近7天', '本月'] },
  lengths: {
    title: '车长',
    multiple: true,
    startsCollapsed: true,
    // These options come from a promise, unlike the fixed array of the first section, and use the
    // name itself as the value.
    options: async () => lengths.map(({ name }) => ({ name, val: name })),
  },
  plate: { title: '车牌号', placeholder: '请输入车牌号' },
};

/**
 * Two filter sheets with all kinds of sections. The page keeps the values of one sheet, and the search bar keeps those
 * of the other.
 */
export default function Filter() {
  // Confirming only closes the sheet, because every change has already been written to the state.
  const [isOpen, setIsOpen] = useState(false);
  const [values, setValues] = useState(initialValues);
  // The keys match the props of `FilterInputTwo`, so the object can be spread into it. One amount
  // starts empty and the other filled, which shows both looks.
  const [amounts, setAmounts] = useState({ minBalance: '', maxBalance: '200' });
  // Stays empty until the search bar reports for the first time; until then the page shows 还没有.
  const [reportedFilter, setReportedFilter] = useState('');
  // The update starts from the latest state and not from the rendered one, so two changes reported
  // in the same event are both kept.
  const setValue = (name: string, value: unknown) => setValues((previous) => ({ ...previous, [name]: value }));

  return (
    <View style={styles.page}>
      <SearchFilterBar
        placeholder="运单号、司机姓名"
        sections={sections}
        onChange={(text, selection) => setReportedFilter(JSON.stringify({ text, ...selection }, null, 1))}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <Case title="SearchFilterBar 给出">
          <Text>{reportedFilter || '还没有'}</Text>
        </Case>
        <Case title="QVFilter" row>
          <SearchBtn onSearch={() => setIsOpen(true)} visible={isOpen} isBtnIcon />
          <Button.Submit text="打开" onClick={() => setIsOpen(true)} />
        </Case>
      </ScrollView>
      <QVFilter
        visible={isOpen}
        changeVisible={() => setIsOpen(false)}
        reset={() => setValues(initialValues)}
        submit={() => setIsOpen(false)}
      >
        <FilterCheck title="运单状态" list={values.states} listName="states" onChange={setValue} />
        <FilterCheck
          title="车长"
          subTit="（可多选）"
          multiple
          isMore
          list={values.lengths}
          listName="lengths"
          isExpand={values.lengthsExpand}
          isExpandName="lengthsExpand"
          onChange={setValue}
        />
        <FilterTime
          title="创建日期"
          list={values.timesArr}
          startTime={values.startTime}
          endTime={values.endTime}
          onChange={setValue}
        />
        <FilterInput title="车牌号" placeholder="请输入车牌号" onChange={(text) => setValue('plate', text)} />
        <FilterInputTwo
          title="余额"
          {...amounts}
          onChange={(name, value) => setAmounts({ ...amounts, [name]: value })}
        />
      </QVFilter>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { paddingVertical: 12 } });
