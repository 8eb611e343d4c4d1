/*
 * Searches for people by phone number in a bottom sheet and hands the one pressed to the parent as
 * owner fields of a vehicle. A press selects and closes at once, without a confirm step.
 */
import { useState } from 'react';

import { lists } from '@/app/api/tables/lists';
import { px2dp } from '@/app/theme';
import { BottomSheet, QVListView, SearchFilterBar, Text, Touchable } from '@/common';

import type { Person } from '../apiTypes';
import type { FleetVehicle } from '../fleet';

type OwnerSheetProps = {
  visible: boolean;
  onClose: () => void;
  onSelect: (owner: Pick<FleetVehicle, 'refId' | 'userId' | 'ownerName'>) => void;
};

/** A sheet for finding the owner of a vehicle by phone number. */
export function OwnerSheet({ visible, onClose, onSelect }: OwnerSheetProps) {
  // Undefined until the first search, which keeps the list unmounted, so that it does not load
  // without a number.
  const [mobile, setMobile] = useState<string>();

  function selectOwner({ name, custId, userId }: Person) {
    // Renames the fields: `custId` becomes `refId` and `name` becomes `ownerName`.
    onSelect({ refId: custId, userId, ownerName: name });
    onClose();
  }
  return (
    <BottomSheet visible={visible} onClose={onClose} title="车主" height="60%">
      <SearchFilterBar placeholder="输入车主电话" keyboardType="number-pad" onChange={setMobile} />
      {mobile === undefined ? null : (
        <QVListView
          {...lists.fleet.getPersonalVo}
          params={{ mobile }}
          isPagination={false}
          keyProps="userId"
          renderRow={(person) => (
            <Touchable accessibilityRole="button" onPress={() => selectOwner(person)} style={{ padding: px2dp(32) }}>
              <Text style={{ fontSize: px2dp(30) }}>{person.name}</Text>
            </Touchable>
          )}
          noMoreText=" "
          emptyText="暂未搜索到相关信息"
        />
      )}
    </BottomSheet>
  );
}
