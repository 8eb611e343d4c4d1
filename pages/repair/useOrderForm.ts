import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { goBack, openAbove, tip } from '@/app/navigation';
import { tellRefusal, usePickedPhotos, withProgress } from '@/common';

import { type OrderForm, orderOf } from './orders';
import { useRepairItems } from './useRepairItems';
import type { Vehicle } from './vehicles';

/** A repair order while it is written, with what there is to choose from. */
export function useOrderForm(first: OrderForm, verificationRecordId?: string) {
  const [form, setForm] = useState(first);
  const items = useRepairItems();
  /** Nothing until they have loaded; a plate can be typed all the same. */
  const [vehicles, setVehicles] = useState<Vehicle[]>();
  const change = (fields: Partial<OrderForm>) => setForm((now) => ({ ...now, ...fields }));

  async function loadVehicles() {
    const reply = await api.fleet.listArchives<Vehicle[] | null>({ carNo: '' });
    if (reply.success) setVehicles(reply.data ?? []);
  }
  useEffect(() => void loadVehicles(), []);
  const { arm } = usePickedPhotos<void>('EntRepairAdd', (ids) =>
    setForm((now) => ({ ...now, proof: [...now.proof, ...ids] })),
  );

  const toggle = (id: string) =>
    setForm((now) => ({
      ...now,
      chosen: now.chosen.includes(id) ? now.chosen.filter((other) => other !== id) : [...now.chosen, id],
    }));

  async function save() {
    const order = orderOf(form, items.data ?? []);
    if (typeof order === 'string') return tip(order);
    const reply = await withProgress('提交中...', () =>
      verificationRecordId ? api.repair.editOrder({ ...order, verificationRecordId }) : api.repair.createOrder(order),
    );
    if (reply.success) goBack();
    else tellRefusal(reply, () => openAbove('MaintenanceMain'), tip, '检修单可能已经保存');
  }

  return { form, items, vehicles, loadVehicles, change, toggle, arm, save };
}
