import { observer } from 'mobx-react-lite';

import { api } from '@/app/api';
import { goBack, type ScreenProps, sendEvent, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { type Person, PersonPickPage, tellInBox } from '@/common/oil';

/** Says who may pay with a sub-card. */
export const ChargeDriverOil = observer(function ChargeDriverOil({ route }: ScreenProps<'ChargeDriverOil'>) {
  const { userAccountId, item } = route.params;
  const { enterpriseId } = useStore().userStore.enterpriseInfo;

  async function load(nameOrMobile: string) {
    const asked = { pageSize: 10000, pageNo: 1, nameOrMobile, enterpriseId };
    const reply = await api.rebate.queryUserList<{ result?: Person[] } | null>(asked);
    return reply.success ? { ...reply, data: reply.data?.result ?? [] } : { ...reply, data: undefined };
  }
  async function assign(person?: Person) {
    const reply = await api.rebate.distributionCard({ userAccountId, userId: person?.userId });
    if (!reply.success) return tellInBox(reply.msg);
    tip('分配成功');
    sendEvent('refreshOilCardList', person && [person]);
    goBack();
  }
  return (
    <PersonPickPage
      title="分配使用人"
      placeholder="输入司机名称"
      first={{ userName: item.authorizeName, mobile: item.authorizeMobile, userId: item.authorizeUserId }}
      nobody="请选择使用人"
      note="注：油卡分配给使用人后，使用人可用油卡前往油站加油"
      load={load}
      submit={assign}
    />
  );
});
