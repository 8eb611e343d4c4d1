/*
 * Shows contracts that can be searched by title and filtered, starting with those of the past
 * month. Each change in the filter bar is turned into request parameters, which the list receives
 * as a prop. When contracts change elsewhere, the filters stay the same, so the `rfContractList`
 * event reaches the list through its ref instead. Ending a contract first asks for confirmation,
 * then sends the request and shows the result. Shown as a tab, the page also displays tiles that
 * link to other pages.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps, showMessageBox, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { EntryTileStrip } from '@/business/home';
import {
  creatorSection,
  type DateRange,
  getPastMonthRange,
  GradientAddButton,
  type ListHandle,
  PictureHeader,
  QVListView,
  SearchFilterBar,
  showResult,
  toDateTimeRange,
} from '@/common';

import { TransportContractItem } from './parts/TransportContractItem';

/** Links to pages that have no tab on the salesman's home page. */
const menuEntries = [
  { id: 1, routeName: 'SourceMain', name: '货源管理', icon: 'iconSourceBlue', color: Colors.primary1 },
  { id: 2, routeName: 'LinaMain', name: '路线管理', icon: 'iconRoadBlue', color: Colors.primary1 },
] as const;

/**
 * The initial "近1月" has to agree with the `getPastMonthRange()` that `params` starts with;
 * otherwise the bar would show a different period from the one loaded.
 */
const sections = {
  goodsName: { title: '货物种类', placeholder: '请输入货物名称' },
  creationDates: { title: '创建日期', ranges: ['今天', '近3天', '近7天', '近1月'], initialValue: '近1月' },
  creator: creatorSection,
} as const;
/**
 * Text filters are sent even when empty, but an empty date is left out entirely: with only an end
 * date, the result has `endTime` and no `startTime` key. The selected creator is sent as
 * `selectType`.
 */
const toListParams = (
  contractName: string,
  creationPeriod: DateRange,
  goodsName = '',
  selectType: string | number = '',
): ListParams<'contract.pageContract'> => {
  const { startTime, endTime } = toDateTimeRange(creationPeriod);
  return { contractName, goodsName, selectType, ...(startTime && { startTime }), ...(endTime && { endTime }) };
};

/** The company's contracts with its customers, with buttons for each contract. */
export function TransportContractList({ route }: ScreenProps<'TransportContractList'>) {
  // The initializer function runs only on the first render, so later renders don't compute the
  // past month again.
  const [params, setParams] = useState(() => toListParams('', getPastMonthRange()));
  const listRef = useRef<ListHandle>(null);
  // The ref is null while the list isn't mounted, and an event that arrives then is ignored.
  // `ContractPriceUpload` sends this event after a successful upload.
  useDeviceEvent('rfContractList', () => listRef.current?._init());

  // Successful and failed replies both go to `showResult`, so `success` isn't checked here.
  async function endContract(id: string) {
    const reply = await api.contract.breakContract({ id });
    showResult(reply, '终止成功');
  }
  const confirmEndContract = (id: string) =>
    showMessageBox({
      title: '提示',
      text: '确定要终止合同？',
      okText: '确定',
      cancelText: '取消',
      isClickBg: false,
      // The request is sent only from here. The id is fixed when the message box opens, so the
      // answer applies to the contract whose button was pressed.
      okFn: () => endContract(id),
    });

  return (
    <View style={styles.page}>
      <PictureHeader background="contractBg" title="htglText" isTab={route.params.isTab} />
      <SearchFilterBar
        placeholder="请输入合同标题搜索"
        actionText="搜索"
        title="全部筛选"
        sections={sections}
        onChange={(text, { creationDates, goodsName, creator }) =>
          setParams(toListParams(text, creationDates, goodsName, creator))
        }
      />
      <QVListView
        ref={listRef}
        {...lists.contract.pageContract}
        params={params}
        renderRow={(contract) => (
          <TransportContractItem contract={contract} onEndContract={() => confirmEndContract(contract.id)} />
        )}
        renderHeader={() => (route.params.isTab ? <EntryTileStrip data={menuEntries} /> : null)}
        emptyText="暂未搜索到相关信息"
        // Leave room below the last card, so that the "新增合同" button doesn't cover it.
        noMoreText=""
        renderFooter={() => <View style={styles.bottomSpace} />}
      />
      <GradientAddButton
        btnText="新增合同"
        colors={[Colors.primary3, Colors.primary4]}
        click={() => goTo('AddOrEditContract', { detail: {}, type: 'add' })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  bottomSpace: { height: px2dp(180) },
});
