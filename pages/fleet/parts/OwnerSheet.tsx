import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { BottomSheet, QVEmpty, QVListView, SearchFilterBar, Text, Touchable } from '@/common';

import type { FleetVehicle } from '../fleet';

type Person = { name: string; custId: string; userId: string };
type OwnerSheetProps = {
  visible: boolean;
  onClose: () => void;
  onPick: (owner: Pick<FleetVehicle, 'refId' | 'userId' | 'ownerName'>) => void;
};

/** Finds the owner of a vehicle by his number. */
export function OwnerSheet({ visible, onClose, onPick }: OwnerSheetProps) {
  const [mobile, setMobile] = useState<string>();
  const [people, setPeople] = useState<Person[]>([]);
  useEffect(() => {
    if (mobile === undefined) return;
    let isNewest = true;
    void api.fleet.getPersonalVo<Person[] | null>({ mobile }).then((reply) => {
      if (!isNewest) return;
      if (reply.success) setPeople(reply.data ?? []);
      else tip(reply.msg);
    });
    return () => void (isNewest = false);
  }, [mobile]);

  function take({ name, custId, userId }: Person) {
    onPick({ refId: custId, userId, ownerName: name });
    onClose();
  }
  return (
    <BottomSheet visible={visible} onClose={onClose} title="车主" height="60%">
      <SearchFilterBar placeholder="输入车主电话" keyboardType="number-pad" onChange={setMobile} />
      <QVListView<Person>
        dataSource={people}
        keyProps="userId"
        renderRow={(person) => (
          <Touchable accessibilityRole="button" onPress={() => take(person)} style={{ padding: px2dp(32) }}>
            <Text style={{ fontSize: px2dp(30) }}>{person.name}</Text>
          </Touchable>
        )}
        renderEmpty={() => (mobile ? <QVEmpty emptyImg="empty07" desc="暂未搜索到相关信息" /> : null)}
      />
    </BottomSheet>
  );
}
