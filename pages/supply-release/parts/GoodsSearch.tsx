/*
 * Searches goods by name and passes the tapped result to the parent. Typed text and searched name
 * are kept apart: `text` follows the search bar, while `goodsName` follows after a pause and
 * drives the request. Recent names are offered while `text` is empty, and tapping one sets both at
 * once. Below them the server's answer appears as tiles, or there is a loading, failure or empty
 * state.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { Colors, px2dp } from '@/app/theme';
import { type getRecentItemsStorage, LoadFailed, Loading, QVEmpty, QVSearchBar, Text, useServerData } from '@/common';
import { Tiles } from '@/common/picking/Tiles';
import { HistoryHeader } from '@/common/search/HistoryHeader';

import type { NamedItem } from '../sourceForm';

type GoodsSearchProps = {
  history: ReturnType<typeof getRecentItemsStorage<string>>;
  onSelect: (goods: NamedItem) => Promise<unknown>;
};

/** Milliseconds to wait after the last keystroke before searching. */
const searchDelayMs = 1000;

/** Lets the user search for goods by name. Tapping a recently selected name searches for it again. */
export function GoodsSearch({ history, onSelect }: GoodsSearchProps) {
  const [text, setText] = useState('');
  const [searchBarKey, setSearchBarKey] = useState(0);
  const [goodsName, setGoodsName] = useState('');
  const [recentNames, setRecentNames] = useState<string[]>([]);
  useEffect(() => {
    void history.list().then(setRecentNames);
  }, [history]);
  // Each change of the text cancels the previous timer, so typing 'ab' quickly leads to one search
  // for 'ab' and none for 'a'. The cleanup also stops the timer on unmounting. The name is
  // trimmed, so a trailing space doesn't start a new search.
  useEffect(() => {
    const timer = setTimeout(() => setGoodsName(text.trim()), searchDelayMs);
    return () => clearTimeout(timer);
  }, [text]);
  // An empty name is left out of the parameters, so the first request, before anything is typed,
  // carries no name.
  const {
    data: goodsTypes,
    loading,
    failed,
    failureReason,
    reload,
  } = useServerData(api.supply.listGoodsTypeVoByGoodsName, goodsName ? { goodsName } : {});

  // Setting `goodsName` directly skips the delay. The timer started by the new `text` later sets
  // the trimmed name, which is normally the same value and then changes nothing.
  function searchAgain({ name }: { name: string }) {
    setText(name);
    setGoodsName(name);
    // The search bar keeps its own text, so it has to be remounted to show the new one.
    setSearchBarKey(searchBarKey + 1);
  }
  async function clearHistory() {
    // Emptied before the storage is cleared, so the names vanish without waiting for it.
    setRecentNames([]);
    await history.clear();
  }

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <QVSearchBar
        key={searchBarKey}
        value={text}
        placeholder="请输入货物名称"
        onChange={setText}
        style={styles.search}
      />
      {!text && recentNames.length ? (
        <>
          <HistoryHeader onClear={clearHistory} />
          <Tiles options={recentNames.map((name) => ({ name }))} onPress={searchAgain} />
        </>
      ) : null}
      <View style={styles.head}>
        <Text style={styles.title}>货物类型</Text>
      </View>
      {loading ? <Loading /> : null}
      {goodsTypes?.length ? <Tiles options={goodsTypes} onPress={onSelect} /> : null}
      {!loading && failed ? <LoadFailed reason={failureReason} onRetry={reload} /> : null}
      {!loading && !failed && !goodsTypes?.length ? <QVEmpty emptyImg="empty07" desc="未搜索到相关货物" /> : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: px2dp(32), paddingBottom: px2dp(40) },
  search: { paddingHorizontal: 0 },
  head: { height: px2dp(88), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
});
