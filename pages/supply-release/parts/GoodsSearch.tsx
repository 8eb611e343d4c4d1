import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty, QVSearchBar, type recentItems, Text, useServerData } from '@/common';
import { HistoryHeader } from '@/common/search/HistoryHeader';

import type { Named } from '../sourceForm';

import { ChipGroup } from './ChipGroup';

type GoodsSearchProps = {
  history: ReturnType<typeof recentItems<string>>;
  onChoose: (goods: Named) => Promise<unknown>;
};

/** Milliseconds to wait after the last keystroke before searching. */
const pause = 1000;

/** Lets the user search for goods by name. Tapping a recently selected name searches for it again. */
export function GoodsSearch({ history, onChoose }: GoodsSearchProps) {
  const [text, setText] = useState('');
  const [resets, setResets] = useState(0);
  const [goodsName, setGoodsName] = useState('');
  const [recent, setRecent] = useState<string[]>([]);
  useEffect(() => {
    void history.list().then(setRecent);
  }, [history]);
  useEffect(() => {
    const timer = setTimeout(() => setGoodsName(text.trim()), pause);
    return () => clearTimeout(timer);
  }, [text]);
  const {
    data: found,
    loading,
    failed,
    failureReason,
    reload,
  } = useServerData(
    () => api.supply.listGoodsTypeVoByGoodsName<Named[] | null>(goodsName ? { goodsName } : {}),
    goodsName,
  );

  function searchAgain({ name }: { name: string }) {
    setText(name);
    setGoodsName(name);
    // The search bar keeps its own text, so it has to be remounted to show the new one.
    setResets(resets + 1);
  }
  async function clear() {
    setRecent([]);
    await history.clear();
  }

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <QVSearchBar key={resets} value={text} placeholder="请输入货物名称" onChange={setText} style={styles.search} />
      {!text && recent.length ? (
        <>
          <HistoryHeader onClear={clear} />
          <ChipGroup
            rows={recent.map((name) => ({ id: `recent ${name}`, name }))}
            isChosen={() => false}
            onClick={searchAgain}
          />
        </>
      ) : null}
      <View style={styles.head}>
        <Text style={styles.title}>货物类型</Text>
      </View>
      {loading ? <Loading /> : null}
      {found?.length ? <ChipGroup rows={found} isChosen={() => false} onClick={onChoose} /> : null}
      {!loading && failed ? <LoadFailed reason={failureReason} onRetry={reload} /> : null}
      {!loading && !failed && !found?.length ? <QVEmpty emptyImg="empty07" desc="未搜索到相关货物" /> : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: px2dp(32), paddingBottom: px2dp(40) },
  search: { paddingHorizontal: 0 },
  head: { height: px2dp(88), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
});
