/*
 * Shows refresh lists side by side in different footer states, with an alphabetical list below
 * them in the remaining height. The rows are constants and the load and refresh callbacks do
 * nothing, so the refresh lists stay in the state that their props describe.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/common';
import { AlphabetSectionList } from '@/common/lists/AlphabetSectionList';
import { RefreshListView } from '@/common/lists/RefreshListView';
import { EmptyView } from '@/common/messages/EmptyView';

import { Case } from '../parts/Case';

/**
 * Chinese names, a Latin one and digits give the alphabetical list different kinds of first
 * character.
 */
const people = ['张三', '李四', '王五', '刘一', 'Alice', '欧阳修', '123'].map((name) => ({ name }));
const renderRow = ({ item }: { item: { name: string } }) => <Text style={styles.row}>{item.name}</Text>;
const noop = () => {};

/** Lists for pages that load the rows themselves. */
export default function Lists() {
  // Spread before the other props, so a prop written after it wins: the empty case passes
  // `sources={[]}` to replace the two rows given here.
  const listProps = { renderItem: renderRow, sources: people.slice(0, 2), onPullUpMore: noop, onDropdownRefresh: noop };
  return (
    <View style={styles.page}>
      <Case fullWidth title="RefreshListView：加载中、到底、历史">
        <View style={styles.lists}>
          <RefreshListView {...listProps} showFoot={2} />
          <RefreshListView {...listProps} showFoot={1} />
          <RefreshListView {...listProps} showFoot={1} isHistory />
        </View>
      </Case>
      <Case fullWidth title="没有数据">
        <View style={styles.lists}>
          <RefreshListView {...listProps} sources={[]} showFoot={0} noText="您暂时还没有交易记录哦~" />
        </View>
      </Case>
      <View style={styles.alphabetList}>
        <AlphabetSectionList source={people} renderItem={renderRow} renderEmpty={() => <EmptyView />} />
      </View>
    </View>
  );
}

/**
 * The page does not scroll, so the refresh lists get a fixed height of 210 to scroll within, and
 * `flex: 1` leaves the rest to the alphabetical list.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 12 },
  lists: { height: 210, flexDirection: 'row', gap: 4 },
  alphabetList: { flex: 1, backgroundColor: '#fff' },
  row: { padding: 12, fontSize: 15, backgroundColor: '#fff' },
});
