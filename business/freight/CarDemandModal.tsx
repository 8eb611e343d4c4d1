import { api } from '@/app/api';
import { useServerData } from '@/common';
import { OptionTiles } from '@/common/picking/OptionTiles';

import { FormSheet } from './FormSheet';

type Option = { id?: string; name?: string };
type CarDemand = { carModel: Option[]; carLength: Option[] };

type CarDemandModalProps = {
  visible: boolean;
  changeVisible: () => void;
  /** The record whose vehicle requirements are being edited. */
  detail: { vehicleType?: Option[] | null; vehicleLength?: Option[] | null };
  getData: (demand: CarDemand) => unknown;
};

/**
 * Also compares the names, because a record's vehicle type may have no id, or an id that the platform has since
 * replaced.
 */
const isSameKind = (one: Option, other: Option) =>
  Boolean((one.id && one.id === other.id) || (one.name && one.name === other.name));
const has = (options: readonly Option[], option: Option) => options.some((other) => isSameKind(other, option));
const toggled = (options: readonly Option[], option: Option) =>
  has(options, option) ? options.filter((other) => !isSameKind(other, option)) : [...options, option];

/** Returns the platform's options, followed by the options that only the record has. */
const offered = (list?: Option[] | null, own?: Option[] | null) => [
  ...(list ?? []),
  ...(own ?? []).filter((option) => !has(list ?? [], option)),
];

/** The platform expects its own entries back, marked as selected. */
const marked = (chosen: readonly Option[]) => chosen.map((option) => ({ ...option, isClick: true }));

/** Lets the user select which types and lengths of vehicles are needed. */
export function CarDemandModal({ detail, getData, ...dialog }: CarDemandModalProps) {
  const types = useServerData(() => api.salesman.getTruckType<Option[] | null>());
  const lengths = useServerData(() => api.salesman.allCarLength<Option[] | null>({}));
  const carModel = offered(types.data, detail.vehicleType);
  const carLength = offered(lengths.data, detail.vehicleLength);
  const lists = [
    { title: '车型', field: 'carModel', answer: types, options: carModel },
    { title: '车长', field: 'carLength', answer: lengths, options: carLength },
  ] as const;
  return (
    <FormSheet<CarDemand>
      {...dialog}
      title="用车需求"
      initialValues={{ carModel: detail.vehicleType ?? [], carLength: detail.vehicleLength ?? [] }}
      getData={(chosen) =>
        getData({
          carModel: marked(carModel.filter((option) => has(chosen.carModel, option))),
          carLength: marked(carLength.filter((option) => has(chosen.carLength, option))),
        })
      }
    >
      {(fields, change) =>
        lists.map(({ title, field, answer, options }) => (
          <OptionTiles
            key={field}
            title={title}
            note="(可多选)"
            options={options}
            onRetry={answer.failed ? answer.reload : undefined}
            isSelected={(option) => has(fields[field], option)}
            onPress={(option) => change({ [field]: toggled(fields[field], option) })}
          />
        ))
      }
    </FormSheet>
  );
}
