import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { ToolbarButton } from '../search/ToolbarButton';

type SearchBtnProps = {
  actionText?: string;
  onSearch: () => unknown;
  /** Whether the filter is open. */
  visible?: boolean;
  filterNumber?: number;
  isBtnIcon?: boolean;
  btnStyle?: StyleProp<ViewStyle>;
  actionStyle?: StyleProp<TextStyle>;
};

/** A standalone filter button, without the search field of a `QVSearchBar`. */
export const SearchBtn = ({
  actionText = '筛选',
  onSearch,
  visible,
  filterNumber,
  isBtnIcon,
  ...styleProps
}: SearchBtnProps) => (
  <ToolbarButton
    text={actionText}
    onPress={onSearch}
    open={visible}
    count={filterNumber}
    showsIndicator={isBtnIcon}
    style={styleProps.btnStyle}
    textStyle={styleProps.actionStyle}
  />
);
