/*
 * Serves two kinds of search. For a search by name, the typed text goes through a debounced
 * request, and a reply counts only if the text is still the same. For a search by phone number,
 * the previous page passes in the companies and the matched colleague, and this page repeats that
 * request when it reloads. From either list, staff go on to an application form, while drivers
 * join directly.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip, useReloadOnFocus } from '@/app/navigation';
import type { Enterprise } from '@/app/stores';
import { Colors } from '@/app/theme';
import { _ } from '@/app/utils';
import { EnterpriseRow } from '@/business/enterprise/EnterpriseRow';
import { Button, LoadFailed, Loading, QVEmpty, QVSearchBar, Text } from '@/common';
import { PagedList } from '@/common/lists/PagedList';
import { iconAssets } from '@/images';

import { findEnterprisesByPhone } from './parts/findEnterprisesByPhone';
import { joinAsDriver } from './parts/joinAsDriver';
import { joinMethods } from './parts/joinMethods';

/**
 * `text` ties the outcome to the search it belongs to. An empty string means that no search has
 * finished, and can't match a searchable text, which has at least three characters.
 */
type FinishedSearch = { text: string; failed: boolean; reason?: string };

const minTextLength = 3;
/**
 * Indexed by the company's `state`. State 2 reads differently for the two groups: staff have
 * applied, while drivers have already joined.
 */
const buttonLabels: Record<number, [staff: string, driver: string]> = {
  1: ['加 入', '加 入'],
  2: ['已申请', '已加入'],
  3: ['已加入', '已加入'],
};

/**
 * Tells three cases apart by length: '' shows the introduction, '顺达' with 2 characters is too
 * short, and '顺达物流' with 4 was searched without a result. In a search by phone number the text
 * stays empty, so an empty list shows the introduction.
 */
function EmptyResult({ text }: { text: string }) {
  if (!text) return <QVEmpty emptyImg="joinEnterpriseSearch" desc="加入企业 功效办公" boxStyle={styles.empty} />;
  if (text.length < minTextLength) {
    return (
      <QVEmpty title="您输入的信息过短" desc="您输入的信息过短，请尝试输入团队全称进行查找" boxStyle={styles.empty} />
    );
  }
  return <QVEmpty emptyImg="empty02" desc="搜索信息为空，请尝试重新输入" boxStyle={styles.empty} />;
}

/** Lists the companies found by a search, each with a button to join it. */
export function JoinEnterpriseList({ route }: ScreenProps<'JoinEnterpriseList'>) {
  const { type, joinType, user = {}, entList = [] } = route.params;
  const isSearchByName = type?.code === joinMethods.name.code;
  const isStaff = joinType === 'enterprise';
  const [enterprises, setEnterprises] = useState(entList);
  const [text, setText] = useState('');
  // A ref, because the debounced function keeps the `loadByName` of the first render, which would
  // otherwise see the text of that render.
  const latestTextRef = useRef('');
  // The last search that has finished. The page only says that nothing was found if the search for the current text has
  // finished successfully.
  const [lastSearch, setLastSearch] = useState<FinishedSearch>({ text: '', failed: false });
  // The state initializer creates one debounced function for the life of the page. A new one on
  // each render would have its own timer, and earlier searches would no longer be cancelled.
  const [searchLater] = useState(() =>
    _.debounce(() => {
      // Removes the results for the earlier text, so that the loading indicator shows instead of
      // them.
      setEnterprises([]);
      loadByName();
    }, 300),
  );

  async function loadByName() {
    const entName = latestTextRef.current;
    // A timer that was started for a longer text can still fire after the user has shortened it.
    if (entName.length < minTextLength) return;
    const sendRequest = isStaff ? api.user.listEnterpriseByName : api.user.listEnterpriseByNameOnUser;
    const reply = await sendRequest({ entName });
    // Drops replies that come too late. If the text is now '顺达物流', the reply for '顺达物' must not
    // replace its results.
    if (entName !== latestTextRef.current) return;
    setLastSearch({ text: entName, failed: !reply.success, reason: reply.isLost ? undefined : reply.msg });
    if (reply.success) setEnterprises(reply.data ?? []);
    else tip(reply.msg);
  }
  async function reload() {
    if (isSearchByName) return loadByName();
    // Without a result, the list stays as it is.
    const result = await findEnterprisesByPhone(joinType, user.mobile ?? '');
    if (result) setEnterprises(result.entList);
  }

  // At first, show the list from the previous page as it is. Reload it when the user returns to this page, and after
  // each change.
  const wasOpenedRef = useRef(false);
  useReloadOnFocus(() => {
    if (wasOpenedRef.current) return reload();
    wasOpenedRef.current = true;
  });

  function search(newText: string) {
    latestTextRef.current = newText;
    setText(newText);
    // Forgets the previous outcome even if the same text comes back. After '顺达物', '顺达物流' and '顺达物'
    // again, the first outcome would otherwise look like that of the new search.
    setLastSearch({ text: '', failed: false });
    if (newText.length < minTextLength) setEnterprises([]);
    else searchLater();
  }

  async function join(enterprise: Enterprise) {
    if (isStaff) return goTo('JoinSubmit', { item: enterprise });
    await joinAsDriver(enterprise);
  }

  function renderJoinButton(enterprise: Enterprise) {
    const canJoin = enterprise.state === 1;
    // A company without a state, or with one that isn't in the table, gets an empty label and a
    // disabled button.
    const [staffLabel, driverLabel] = buttonLabels[enterprise.state ?? 0] ?? ['', ''];
    return (
      <Button.Submit
        text={isStaff ? staffLabel : driverLabel}
        disabled={!canJoin}
        onClick={() => join(enterprise)}
        boxStyle={[styles.button, canJoin && styles.joinButton]}
        btnTextStyle={[styles.buttonText, canJoin && styles.joinButtonText]}
      />
    );
  }

  function renderEmpty() {
    // Covers both the debounce delay and the request itself, since the last finished search
    // doesn't match the text during either.
    if (text.length >= minTextLength && lastSearch.text !== text) return <Loading />;
    if (lastSearch.failed && lastSearch.text === text)
      return <LoadFailed reason={lastSearch.reason} onRetry={loadByName} />;
    return <EmptyResult text={text} />;
  }

  return (
    <View style={styles.page}>
      {isSearchByName ? (
        <QVSearchBar placeholder="企业搜索,至少输入3个字" onChange={(newText) => search(newText.trim())} />
      ) : (
        <Text style={styles.colleague}>{`匹配的同事：${user.name ?? ''}（${user.mobile ?? ''}）`}</Text>
      )}
      <PagedList
        rows={enterprises}
        keyOf={({ enterpriseId }) => enterpriseId}
        renderRow={(enterprise) => (
          <EnterpriseRow
            enterprise={enterprise}
            tag={enterprise.auditState?.code === 1 ? iconAssets.iconAuth : iconAssets.iconNoAuth}
            right={renderJoinButton(enterprise)}
          />
        )}
        empty={renderEmpty()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  colleague: { padding: 16, fontSize: 14, color: Colors.text4, backgroundColor: Colors.fill2 },
  empty: { marginTop: 96 },
  button: { width: 72, height: 32, borderRadius: 16, backgroundColor: Colors.fill3 },
  joinButton: { borderWidth: 1, borderColor: Colors.primary4, backgroundColor: Colors.fill1 },
  buttonText: { fontSize: 13, color: Colors.text3 },
  joinButtonText: { color: Colors.primary4 },
});
