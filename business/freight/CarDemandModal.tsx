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
const isSameOption = (a: Option, b: Option) => Boolean((a.id && a.id === b.id) || (a.name && a.name === b.name));
const hasOption = (options: readonly Option[], option: Option) => options.some((other) => isSameOption(other, option));
const toggleOption = (options: readonly Option[], option: Option) =>
  hasOption(options, option) ? options.filter((other) => !isSameOption(other, option)) : [...options, option];

/** Returns the platform's options, followed by the options that only the record has. */
const mergeOptions = (platformOptions?: Option[] | null, recordOptions?: Option[] | null) => [
  ...(platformOptions ?? []),
  ...(recordOptions ?? []).filter((option) => !hasOption(platformOptions ?? [], option)),
];

/** The platform expects its own entries back, marked as selected. */
const markSelected = (options: readonly Option[]) => options.map((option) => ({ ...option, isClick: true }));

/** Lets the user select which types and lengths of vehicles are needed. */
export function CarDemandModal({ detail, getData, ...sheetProps }: CarDemandModalProps) {
  const typesResult = useServerData(api.salesman.getTruckType);
  const lengthsResult = useServerData(api.salesman.allCarLength, {});
  const carModel = mergeOptions(typesResult.data, detail.vehicleType);
  const carLength = mergeOptions(lengthsResult.data, detail.vehicleLength);
  const optionLists = [
    { title: '车型', field: 'carModel', result: typesResult, options: carModel },
    { title: '车长', field: 'carLength', result: lengthsResult, options: carLength },
  ] as const;
  return (
    <FormSheet<CarDemand>
      {...sheetProps}
      title="用车需求"
      initialValues={{ carModel: detail.vehicleType ?? [], carLength: detail.vehicleLength ?? [] }}
      getData={(fields) =>
        getData({
          carModel: markSelected(carModel.filter((option) => hasOption(fields.carModel, option))),
          carLength: markSelected(carLength.filter((option) => hasOption(fields.carLength, option))),
        })
      }
    >
      {(fields, change) =>
        optionLists.map(({ title, field, result, options }) => (
          <OptionTiles
            key={field}
            title={title}
            note="(可多选)"
            options={options}
            onRetry={result.failed ? result.reload : undefined}
            isSelected={(option) => hasOption(fields[field], option)}
            onPress={(option) => change({ [field]: toggleOption(fields[field], option) })}
          />
        ))
      }
    </FormSheet>
  );
}
