import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip, useReloadOnFocus } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { _ } from '@/app/utils';
import { type Enterprise, EnterpriseRow } from '@/business/enterprise/EnterpriseRow';
import { Button, LoadFailed, Loading, QVEmpty, QVSearchBar, Text } from '@/common';
import { PagedList } from '@/common/lists/PagedList';
import { iconAssets } from '@/images';

import { findByPhone } from './parts/findByPhone';
import { joinAsDriver } from './parts/joinAsDriver';
import { ways } from './parts/joinWays';

type Search = { text: string; failed: boolean; reason?: string };

const shortest = 3;
const labels: Record<number, [staff: string, driver: string]> = {
  1: ['加 入', '加 入'],
  2: ['已申请', '已加入'],
  3: ['已加入', '已加入'],
};

function NothingFound({ text }: { text: string }) {
  if (!text) return <QVEmpty emptyImg="joinEnterpriseSearch" desc="加入企业 功效办公" boxStyle={styles.empty} />;
  if (text.length < shortest) {
    return (
      <QVEmpty title="您输入的信息过短" desc="您输入的信息过短，请尝试输入团队全称进行查找" boxStyle={styles.empty} />
    );
  }
  return <QVEmpty emptyImg="empty02" desc="搜索信息为空，请尝试重新输入" boxStyle={styles.empty} />;
}

/** Lists the companies found by a search, each with a button to join it. */
export function JoinEnterpriseList({ route }: ScreenProps<'JoinEnterpriseList'>) {
  const { type, joinType, user = {}, entList = [] } = route.params;
  const byName = type?.code === ways.name.code;
  const isStaff = joinType === 'enterprise';
  const [enterprises, setEnterprises] = useState(entList);
  const [text, setText] = useState('');
  const newest = useRef('');
  // The last search that has finished. The page only says that nothing was found if the search for the current text has
  // finished successfully.
  const [last, setLast] = useState<Search>({ text: '', failed: false });
  const [searchLater] = useState(() =>
    _.debounce(() => {
      setEnterprises([]);
      loadByName();
    }, 300),
  );

  async function loadByName() {
    const entName = newest.current;
    if (entName.length < shortest) return;
    const ask = isStaff
      ? api.user.listEnterpriseByName<Enterprise[]>
      : api.user.listEnterpriseByNameOnUser<Enterprise[]>;
    const reply = await ask({ entName });
    if (entName !== newest.current) return;
    setLast({ text: entName, failed: !reply.success, reason: reply.code ? reply.msg : undefined });
    if (reply.success) setEnterprises(reply.data ?? []);
    else tip(reply.msg);
  }
  async function reload() {
    if (byName) return loadByName();
    const found = await findByPhone(joinType, user.mobile ?? '');
    if (found) setEnterprises(found.entList);
  }

  // At first, show the list from the previous page as it is. Reload it when the user returns to this page, and after
  // each change.
  const opened = useRef(false);
  useReloadOnFocus(() => {
    if (opened.current) return reload();
    opened.current = true;
  });

  function search(typed: string) {
    newest.current = typed;
    setText(typed);
    setLast({ text: '', failed: false });
    if (typed.length < shortest) setEnterprises([]);
    else searchLater();
  }

  async function join(enterprise: Enterprise) {
    if (isStaff) return goTo('JoinSubmit', { item: enterprise });
    await joinAsDriver(enterprise);
  }

  function joinButton(enterprise: Enterprise) {
    const open = enterprise.state === 1;
    const [staff, driver] = labels[enterprise.state ?? 0] ?? ['', ''];
    return (
      <Button.Submit
        text={isStaff ? staff : driver}
        disabled={!open}
        onClick={() => join(enterprise)}
        boxStyle={[styles.button, open && styles.open]}
        btnTextStyle={[styles.buttonText, open && styles.openText]}
      />
    );
  }

  function nothing() {
    if (text.length >= shortest && last.text !== text) return <Loading />;
    if (last.failed && last.text === text) return <LoadFailed reason={last.reason} onRetry={loadByName} />;
    return <NothingFound text={text} />;
  }

  return (
    <View style={styles.page}>
      {byName ? (
        <QVSearchBar placeholder="企业搜索,至少输入3个字" onChange={(typed) => search(typed.trim())} />
      ) : (
        <Text style={styles.colleague}>{`匹配的同事：${user.name ?? ''}（${user.mobile ?? ''}）`}</Text>
      )}
      <PagedList
        rows={enterprises}
        keyOf={({ enterpriseId }) => enterpriseId}
        renderRow={(item) => (
          <EnterpriseRow
            enterprise={item}
            tag={item.auditState?.code === 1 ? iconAssets.iconAuth : iconAssets.iconNoAuth}
            right={joinButton(item)}
          />
        )}
        empty={nothing()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  colleague: { padding: 16, fontSize: 14, color: Colors.text4, backgroundColor: Colors.fill2 },
  empty: { marginTop: 96 },
  button: { width: 72, height: 32, borderRadius: 16, backgroundColor: Colors.fill3 },
  open: { borderWidth: 1, borderColor: Colors.primary4, backgroundColor: Colors.fill1 },
  buttonText: { fontSize: 13, color: Colors.text3 },
  openText: { color: Colors.primary4 },
});
