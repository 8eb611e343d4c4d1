/*
 * Searches for companies while the user types a name. Each change clears the old results, asks the
 * platform if the trimmed text is long enough, and shows either the matches or one of two empty
 * states. A request tracker keeps replies to earlier texts from replacing newer results.
 */
import { useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import type { Enterprise } from '@/app/stores';
import { QVEmpty, QVSearchBar, useRequestTracker } from '@/common';

import { EnterpriseResults } from './EnterpriseResults';
import { SearchStep } from './SearchStep';

const minNameLength = 3;

type NameSearchProps = { onBack: () => void; onJoin: (enterprise: Enterprise) => unknown };

/** Lets the user search for a company by at least three characters of its name. */
export function NameSearch({ onBack, onJoin }: NameSearchProps) {
  const [enterprises, setEnterprises] = useState<Enterprise[]>([]);
  // Tells a search that found nothing from one that hasn't run, is still running or has failed.
  // Only the first shows the no-match message.
  const [hasLoadedResults, setHasLoadedResults] = useState(false);
  const requestTracker = useRequestTracker();

  async function search(entName: string) {
    // Must come before the length check. Otherwise, after the text is shortened to two characters,
    // a pending reply could still fill the list.
    requestTracker.forgetAll();
    setEnterprises([]);
    setHasLoadedResults(false);
    if (entName.length < minNameLength) return;
    const reply = await requestTracker.getLatest('name', api.user.listEnterpriseByNameOnUser({ entName }));
    if (!reply) return;
    // A failed reply leaves this false, so the user sees the error tip and the initial picture
    // instead of a no-match message.
    setHasLoadedResults(reply.success);
    if (reply.success) setEnterprises(reply.data ?? []);
    else tip(reply.msg);
  }

  return (
    <SearchStep
      title="搜索名称加入企业"
      header={<QVSearchBar placeholder="请输入企业名称（至少三个字）" onChange={(text) => search(text.trim())} />}
      onBack={onBack}
    >
      <EnterpriseResults enterprises={enterprises} onJoin={onJoin} />
      {enterprises.length ? null : hasLoadedResults ? (
        <QVEmpty emptyImg="empty07" desc="没有匹配到相关企业，请检查输入文字是否无误~" />
      ) : (
        <QVEmpty emptyImg="joinEnterpriseSearch" desc="加入企业 高效办公" />
      )}
    </SearchStep>
  );
}
