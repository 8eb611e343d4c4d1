import type { ScreenProps } from '@/app/navigation';
import { SelectPage } from '@/common';

const titles: Record<string, string | undefined> = { custName: '选择客户', roadId: '选择路线' };

/** Lets the user select one of the customers or route lines that the calling form passes in `list`. */
export const ContractChargePerson = ({ route: { params } }: ScreenProps<'ContractChargePerson'>) => (
  <SelectPage
    title={titles[params.code] ?? ''}
    placeholder={params.code === 'roadId' ? '输入路线名' : '输入客户名'}
    rows={params.list ?? []}
    textOf={({ value }) => value ?? ''}
    emptyText="未搜索到相关结果"
    event={params.code}
    renderRow={({ value }) => value}
  />
);
