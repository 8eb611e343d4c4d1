import { useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import type { Enterprise } from '@/business/enterprise/EnterpriseRow';
import { QVEmpty, QVSearchBar, useLatestReplies } from '@/common';

import { EnterpriseResults } from './EnterpriseResults';
import { SearchStep } from './SearchStep';

const shortest = 3;

type NameSearchProps = { back: () => void; join: (enterprise: Enterprise) => unknown };

/** Lets the user search for a company by at least three characters of its name. */
export function NameSearch({ back, join }: NameSearchProps) {
  const [enterprises, setEnterprises] = useState<Enterprise[]>([]);
  const [isAnswered, setIsAnswered] = useState(false);
  const replies = useLatestReplies();

  async function search(entName: string) {
    replies.forgetAll();
    setEnterprises([]);
    setIsAnswered(false);
    if (entName.length < shortest) return;
    const reply = await replies.getLatest(
      'name',
      api.user.listEnterpriseByNameOnUser<Enterprise[] | null>({ entName }),
    );
    if (!reply) return;
    setIsAnswered(reply.success);
    if (reply.success) setEnterprises(reply.data ?? []);
    else tip(reply.msg);
  }

  return (
    <SearchStep
      title="搜索名称加入企业"
      field={<QVSearchBar placeholder="请输入企业名称（至少三个字）" onChange={(typed) => search(typed.trim())} />}
      back={back}
    >
      <EnterpriseResults enterprises={enterprises} join={join} />
      {enterprises.length ? null : isAnswered ? (
        <QVEmpty emptyImg="empty07" desc="没有匹配到相关企业，请检查输入文字是否无误~" />
      ) : (
        <QVEmpty emptyImg="joinEnterpriseSearch" desc="加入企业 高效办公" />
      )}
    </SearchStep>
  );
}
