/*
 * Offers axle counts as tiles in a form sheet, whose `axisNumber` field holds the selection while
 * the sheet is in use. Codes are compared as strings, so a stored '6' matches an option with code
 * 6, and tapping that option sets the field to ''.
 */
import type { Amount } from '@/app/utils';
import { type AxleOption, FormSheet } from '@/business/freight';
import { OptionTiles } from '@/common/picking/OptionTiles';

type AxleCountModalProps = {
  visible: boolean;
  changeVisible: () => void;
  axlesData: AxleOption[];
  /**
   * If left out, it becomes '', the same value that deselecting gives.
   */
  axisNumber?: Amount;
  getData: (selected: { axisNumber: Amount }) => unknown;
};

/** A sheet for selecting the number of axles. A second tap on an option deselects it. */
export const AxleCountModal = ({ axlesData, axisNumber = '', ...sheetProps }: AxleCountModalProps) => (
  <FormSheet<{ axisNumber: Amount }> {...sheetProps} title="车辆轴数" initialValues={{ axisNumber }}>
    {(fields, change) => (
      <OptionTiles
        title="轴数"
        isSingleChoice
        options={axlesData.map(({ code, allAxisNumber }) => ({ code, name: allAxisNumber }))}
        isSelected={({ code }) => String(code) === String(fields.axisNumber)}
        onPress={({ code }) => change({ axisNumber: String(code) === String(fields.axisNumber) ? '' : code })}
      />
    )}
  </FormSheet>
);
