/*
 * Finds vehicles by plate text and remembers those that were opened. The page shows either the
 * search results or the recent plates, and an empty result list is what switches it to the recent
 * ones. Opening, removing and clearing all go through `showHistoryAfter`, which drops the results
 * and reads the stored list again once the change is complete. The history is tied to the current
 * user and company and reloads when either changes.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { BackImageOn, getRecentItemsStorage, QVEmpty, QVSearchBar, Text, Touchable, withProgress } from '@/common';
import { HistoryHeader } from '@/common/search/HistoryHeader';
import { Picture } from '@/images';

import { PlateSearchResultList } from './PlateSearchResultList';

type PlateSearchPageProps = {
  /** The storage key for the most recently opened vehicles, which are stored separately for each user and company. */
  historyKey: string;
  /**
   * `data` may be null in a successful reply, which is treated as no matches.
   */
  findPlates: (carNo: string) => Promise<ServerReply<string[] | null>>;
  /** Opens a vehicle's page. Returns false if no page was opened. */
  openVehicle: (carNo: string) => unknown;
  noResultsText?: string;
};

/** A page to find a vehicle by part of its plate number. It offers the five most recently opened vehicles. */
export const PlateSearchPage = observer(function PlateSearchPage({
  historyKey,
  findPlates,
  ...props
}: PlateSearchPageProps) {
  const { userBaseInfo, enterpriseInfo } = useStore().userStore;
  // The fallbacks keep both ids strings while the user or company is not known.
  const [userId, enterpriseId] = [userBaseInfo.userId ?? '', enterpriseInfo.enterpriseId ?? ''];
  const history = getRecentItemsStorage<string>(historyKey, { ownerIds: [userId, enterpriseId], limit: 5 });
  // Follows the input as it is typed and is passed to the result list. The search itself uses the
  // text that the search bar hands over.
  const [text, setText] = useState('');
  const [results, setResults] = useState<string[]>([]);
  const [recentPlates, setRecentPlates] = useState<string[]>([]);
  // Builds its storage from the dependencies rather than using `history`, which comes from a new
  // call on each render.
  useEffect(() => {
    void getRecentItemsStorage<string>(historyKey, { ownerIds: [userId, enterpriseId] })
      .list()
      .then(setRecentPlates);
  }, [historyKey, userId, enterpriseId]);

  // Blank input and a failed reply only show a message and leave the earlier results on the
  // screen. A successful reply replaces them, even with an empty list, which brings back the
  // history.
  async function search(searchText: string) {
    const carNo = searchText.trim();
    if (!carNo) return tip('请输入车牌号');
    const reply = await withProgress('正在搜索中...', () => findPlates(carNo));
    if (!reply.success) return tip(reply.msg);
    setResults(reply.data ?? []);
    // Without `noResultsText` an empty result gives no message here.
    if (!reply.data?.length && props.noResultsText) tip(props.noResultsText);
  }
  // The change has already started when it is passed in. Waiting for it before reading the list
  // matters, as the old plates could be read otherwise.
  async function showHistoryAfter(changePromise: Promise<unknown>) {
    setResults([]);
    await changePromise;
    setRecentPlates(await history.list());
  }
  async function openAndRemember(carNo: string) {
    // Only an exact `false` means that nothing was opened. A callback that returns undefined
    // counts as success, and its plate is stored.
    if ((await props.openVehicle(carNo)) !== false) await showHistoryAfter(history.add(carNo));
  }

  // The search bar has focus from the start, so the keyboard is usually open.
  // `keyboardShouldPersistTaps` lets the first tap on a recent plate open it instead of merely
  // closing the keyboard.
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <BackImageOn />
        <QVSearchBar
          autoFocus
          placeholder="请输入车牌号"
          showAction
          onChange={setText}
          onSearch={search}
          style={styles.search}
        />
      </View>
      {results.length ? (
        <PlateSearchResultList carList={results} carNo={text.trim()} toDetail={openAndRemember} />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <HistoryHeader needsConfirmation onClear={() => showHistoryAfter(history.clear())} />
          {recentPlates.length ? (
            <View style={styles.plates}>
              {recentPlates.map((carNo) => (
                <View key={carNo} style={styles.plate}>
                  <Touchable accessibilityRole="button" onPress={() => openAndRemember(carNo)}>
                    <Text style={styles.carNo}>{carNo}</Text>
                  </Touchable>
                  <Touchable
                    accessibilityRole="button"
                    accessibilityLabel={`移除${carNo}`}
                    hitSlop={10}
                    onPress={() => showHistoryAfter(history.remove(carNo))}
                  >
                    <Picture name="iconClearGray" size={px2dp(28)} />
                  </Touchable>
                </View>
              ))}
            </View>
          ) : (
            <QVEmpty emptyImg="empty03" desc="暂无历史搜索记录~" boxStyle={styles.empty} />
          )}
        </ScrollView>
      )}
    </View>
  );
});

/**
 * The line height of `carNo` equals the height of `plate`, so the pressable text fills the chip
 * from top to bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  header: { flexDirection: 'row', alignItems: 'center' },
  search: { flex: 1, paddingLeft: 0 },
  content: { paddingHorizontal: px2dp(32) },
  plates: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20) },
  plate: {
    height: px2dp(68),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(10),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(8),
    backgroundColor: Colors.warning1,
  },
  carNo: { fontSize: px2dp(28), lineHeight: px2dp(68), fontWeight: 'bold', color: Colors.text5 },
  empty: { paddingTop: px2dp(100) },
});
