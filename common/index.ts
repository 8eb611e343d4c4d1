// Parts of the core that pages use along with the widgets.
export { msg } from '@/app/navigation';
export { AsyncStorage, cache, SyncStorage } from '@/app/storage';
export { isAndroid } from '@/app/theme';
export { _, noop, ValidConst } from '@/app/utils';
export {
  CertiCameraView,
  MapView,
  MontiorMapView,
  QRCodeScan,
  RNRecordVideoView,
  WatermarkCameraView,
} from '@/app/host/views';

// The widgets, by folder.
export { regionFields, toRegionFields } from './address/levels';
export { AgreementLinks } from './agreements/AgreementLinks';
export { PrivacyAgreementPop } from './agreements/PrivacyAgreementPop';
export { Image } from './base/Image';
export { Text } from './base/Text';
export { TextInput } from './base/TextInput';
export { Touchable } from './base/Touchable';
export * as bizComponents from './bizComponents';
export { Button } from './buttons';
export { BottomSubmitBar } from './buttons/BottomSubmitBar';
export { type CardAction, CardActions, type CardActionsProps } from './buttons/CardActions';
export { GradientAddButton } from './buttons/GradientAddButton';
export { useGuardedPress } from './buttons/useGuardedPress';
export { WideButton } from './buttons/WideButton';
export { DelayChart } from './charts/DelayChart';
export { hasAmount } from './data/hasAmount';
export { joinNames } from './data/joinNames';
export { listFrom, recordFrom } from './data/listFrom';
export { getPosition } from './data/getPosition';
export { getRecentItemsStorage } from './data/getRecentItemsStorage';
export { mayHaveSucceeded, showAlert, showFailure, showResult } from './data/showFailure';
export { type Unit, unitNameOf, useUnits } from './data/units';
export { useOnPositionChange } from './data/useOnPositionChange';
export { useRequestTracker } from './data/useRequestTracker';
export { createChangeMerger, matchesSentFields, mergeChanges } from './data/mergeChanges';
export { useFormRecord } from './data/useFormRecord';
export { type ServerData, useServerData, useServerDataWithoutToast } from './data/useServerData';
export { useDebouncedValue } from './data/useDebouncedValue';
export { useOnNewDay, useStateWithDailyDefault, useToday } from './data/useToday';
export { useUnitLabelGetter } from './data/useUnitLabelGetter';
export { withProgress } from './data/withProgress';
export { DetailHeader } from './details/DetailHeader';
export { StatRow } from './details/StatRow';
export { InfoSheet } from './details/InfoSheet';
export { type LabelRow, LabelRows } from './details/LabelRows';
export { RecordHeading } from './details/RecordHeading';
export { ResultPage } from './details/ResultPage';
export { SectionCard } from './details/SectionCard';
export type { FilterOption } from './filter/filterOptions';
export { DropdownFilter, type DropdownOption } from './filter/DropdownFilter';
export { FilterCheck } from './filter/FilterCheck';
export { FilterInput } from './filter/FilterInput';
export { FilterInputTwo } from './filter/FilterInputTwo';
export { FilterTime } from './filter/FilterTime';
export { QVFilter } from './filter/QVFilter';
export { SearchBtn } from './filter/SearchBtn';
export { SearchFilterBar } from './filter/SearchFilterBar';
export { creatorSection, type DateRange, getPastMonthRange, toDateTimeRange } from './filter/sections';
export { BoxInput } from './forms/BoxInput';
export { Check, QVRadio } from './forms/Check';
export { FoldTitle, GradientFoldTitle } from './forms/FoldTitle';
export { FormInput } from './forms/FormInput';
export { FormSelect } from './forms/FormSelect';
export { QVInput } from './forms/QVInput';
export { QVTextArea } from './forms/QVTextArea';
export { SelectTag } from './forms/SelectTag';
export { SendMsgCode, type SendMsgCodeHandle } from './forms/SendMsgCode';
export { Toggle } from './forms/Toggle';
export { EnterpriseGate } from './gates/EnterpriseGate';
export { BackImage, BackImageOn } from './header/BackImage';
export { EditButton, HeaderButton } from './header/HeaderButton';
export { PictureHeader } from './header/PictureHeader';
export { QVHeader } from './header/QVHeader';
export { SegmentHeader } from './header/SegmentHeader';
export { ActionSheet } from './layers/ActionSheet';
export { waitForSheetAnimation } from './layers/waitForSheet';
export { BottomSheet } from './layers/BottomSheet';
export { OptionSheet } from './layers/OptionSheet';
export { QVModal } from './layers/QVModal';
export { QVPopup } from './layers/QVPopup';
export { QVToolTip } from './layers/QVToolTip';
export { SlideLayer } from './layers/SlideLayer';
export { ListLoadingFooter, ListNoMoreFooter } from './lists/footers';
export { type ListHandle, QVListView } from './lists/QVListView';
export { loadCurrentRow } from './lists/loadCurrentRow';
export { useListSummary } from './lists/useListSummary';
export { Loaded } from './loading/Loaded';
export { LoadFailed } from './loading/LoadFailed';
export { Loading, Spinner } from './loading/Loading';
export { RetryButton } from './loading/RetryButton';
export { ApiStateView } from './messages/ApiStateView';
export { Notice } from './messages/Notice';
export { PictureMessage } from './messages/PictureMessage';
export { QVEmpty } from './messages/QVEmpty';
export { AppModal } from './overlays/AppModal';
export { DialogCard } from './overlays/DialogCard';
export { MessageBox } from './overlays/MessageBox';
export { MessageBoxBig } from './overlays/MessageBoxBig';
export { Overlay } from './overlays/Overlay';
export { Tip } from './overlays/Tip';
export { EdgeToEdge, LightContentStatusBar, useHeaderInsetStyle } from './page/safeArea';
export { QVSafeAreaView } from './page/QVSafeAreaView';
export { ScreenFrame } from './page/ScreenFrame';
export { showOptionPicker } from './picking/showOptionPicker';
export { Picker } from './picking/Picker';
export { SelectPage } from './picking/SelectPage';
export { SelectSheet } from './picking/SelectSheet';
export { DashLine } from './pictures/DashLine';
export { QVImage } from './pictures/QVImage';
export { addToPlate, deleteLastCharacter } from './plate/plateRule';
export { QVVehicleKeyBord } from './plate/QVVehicleKeyBord';
export { QVVehicleKeyBordView } from './plate/QVVehicleKeyBordView';
export { Row, RowValue } from './rows/Row';
export { QVSearchBar, type SearchBarHandle } from './search/QVSearchBar';
export { SearchField } from './search/SearchField';
export { Table, TableColumn } from './table/Table';
export { HeadTabs } from './tabs/HeadTabs';
export { QVSubsection } from './tabs/QVSubsection';
export { QVTabs, type QVTabsHandle } from './tabs/QVTabs';
export type { TabItem } from './tabs/useSlidingTabs';
export { QVBadge } from './tags/QVBadge';
export { QVTag } from './tags/QVTag';
export {
  type AttachedFile,
  fileUrlOf,
  joinFileIds,
  type StoredFileIds,
  toAttachedFiles,
  toFileIds,
} from './upload/files';
export { TruckPlateContext } from './upload/TruckPlateContext';
export { Upload } from './upload/Upload';
export { useWatermarkPhotos } from './upload/useWatermarkPhotos';
export { QVImageViewer } from './viewers/QVImageViewer';
export { QVVideoViewer } from './viewers/QVVideoViewer';
export { openPlatformPage } from './web/openPlatformPage';
export { usePageUrl } from './web/usePageUrl';
export { isWebUrl } from './web/isWebUrl';
export { requestWechatCode } from './wechat/requestWechatCode';
