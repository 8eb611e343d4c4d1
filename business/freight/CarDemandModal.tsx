import { api } from '@/app/api';
import { useServerData } from '@/common';
import { OptionTiles } from '@/common/picking/OptionTiles';

import { FormSheet } from './FormSheet';

type Option = { id?: string; name?: string };
type CarDemand = { carModel: Option[]; carLength: Option[] };

type CarDemandModalProps = {
  visible: boolean;
  changeVisible: () => void;
  /** The record whose needs are set. */
  detail: { vehicleType?: Option[] | null; vehicleLength?: Option[] | null };
  getData: (demand: CarDemand) => unknown;
};

const has = (options: readonly Option[], { id }: Option) => options.some((option) => option.id === id);
const toggled = (options: readonly Option[], option: Option) =>
  has(options, option) ? options.filter(({ id }) => id !== option.id) : [...options, option];

/** What was chosen of a list, in its order; all of it while the list is unknown. */
const listed = (chosen: Option[], options?: Option[] | null) =>
  options?.length ? options.filter((option) => has(chosen, option)) : chosen;

/** The platform takes its own entries with the mark of a choice. */
const marked = (chosen: readonly Option[]) => chosen.map((option) => ({ ...option, isClick: true }));

/** Which kinds and lengths of vehicles are needed. */
export function CarDemandModal({ detail, getData, ...dialog }: CarDemandModalProps) {
  const types = useServerData(() => api.salesman.getTruckType<Option[] | null>());
  const lengths = useServerData(() => api.salesman.allCarLength<Option[] | null>({}));
  const lists = [
    { title: '车型', field: 'carModel', answer: types },
    { title: '车长', field: 'carLength', answer: lengths },
  ] as const;
  return (
    <FormSheet<CarDemand>
      {...dialog}
      title="用车需求"
      first={{ carModel: detail.vehicleType ?? [], carLength: detail.vehicleLength ?? [] }}
      getData={(chosen) =>
        getData({
          carModel: marked(listed(chosen.carModel, types.data)),
          carLength: marked(listed(chosen.carLength, lengths.data)),
        })
      }
    >
      {(fields, change) =>
        lists.map(({ title, field, answer }) => (
          <OptionTiles
            key={field}
            title={title}
            note="(可多选)"
            options={answer.data ?? []}
            onRetry={answer.failed ? answer.run : undefined}
            isChosen={(option) => has(fields[field], option)}
            onTap={(option) => change({ [field]: toggled(fields[field], option) })}
          />
        ))
      }
    </FormSheet>
  );
}
