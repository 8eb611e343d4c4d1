import { observer } from 'mobx-react-lite';

import { api } from '@/app/api';
import { goBack, sendEvent, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { PersonPickPage } from '@/common/oil';

import type { RealUser } from './ownCards';

/** One of the enterprise's drivers, for an allocation or a transfer. */
export const ChargeDriverQvyz = observer(function ChargeDriverQvyz() {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;

  async function load(nameOrMobile: string) {
    const asked = { pageSize: 10000, pageNo: 1, nameOrMobile, enterpriseId };
    const reply = await api.energy.queryRealUserList<{ list?: RealUser[] } | null>(asked);
    return reply.success ? { ...reply, data: reply.data?.list ?? [] } : { ...reply, data: undefined };
  }
  function submit(driver?: RealUser) {
    if (!driver?.userId) return tip('请选择司机');
    sendEvent('selectedDriver', driver);
    goBack();
  }
  return (
    <PersonPickPage
      title="选择司机"
      placeholder="输入姓名/手机号搜索"
      nobody="暂未分配"
      endsSearchFirst
      load={load}
      submit={submit}
    />
  );
});
