/*
 * Offers a searchable list of companies in a bottom sheet, taken from the caller or, if the caller
 * has none, from the server. Loading and failure are shown in place of the list, and a failed
 * request can be repeated there. A choice is reported first and then closes the sheet.
 */
import { api } from '@/app/api';
import { createSuccessReply } from '@/app/request';
import { px2dp } from '@/app/theme';
import { ApiStateView, BottomSheet, noop, useServerData } from '@/common';
import { SelectList } from '@/common/picking/SelectList';

export type EnterpriseEntry = { enterpriseId: string; entName: string };
const nameOf = ({ entName }: EnterpriseEntry) => entName;

type ContentProps = { entList?: readonly EnterpriseEntry[]; onClickItem?: (entry: EnterpriseEntry) => unknown };

function Content({ entList = [], onClickItem = noop, onClose }: ContentProps & { onClose: () => unknown }) {
  // Hooks can't be called conditionally, so the need to load is passed as an argument and an
  // unneeded request is answered locally with an empty list. If the caller passes three companies,
  // the flag is false, the data is empty and the list falls back to those three. Loaded rows take
  // precedence whenever there are any.
  const result = useServerData(
    async (isNeeded: boolean) =>
      isNeeded ? api.logisticsInsuranceApi.allEnterprise({ type: 1 }) : createSuccessReply([]),
    !entList.length,
  );
  return (
    <ApiStateView
      apiState={result.loading ? 'loading' : result.failed ? 'failure' : 'success'}
      errorMessage={result.failureReason}
      failure={{ onPress: result.reload }}
    >
      <SelectList
        rows={result.data?.length ? result.data : entList}
        keyProps="enterpriseId"
        textOf={nameOf}
        renderRow={nameOf}
        placeholder="输入企业名称"
        emptyText="暂无内容"
        onSelect={(entry) => {
          onClickItem(entry);
          onClose();
        }}
      />
    </ApiStateView>
  );
}

type SelectEntListProps = ContentProps & { visible?: boolean; changeVisible?: () => unknown };

/** A sheet for selecting a carrier. Loads the companies itself if no list is passed. */
export const SelectEntList = ({ visible = false, changeVisible = noop, ...contentProps }: SelectEntListProps) => (
  <BottomSheet visible={visible} onClose={() => changeVisible()} title="选择企业" height={px2dp(1100)}>
    <Content {...contentProps} onClose={changeVisible} />
  </BottomSheet>
);
