export { typedAmount, typedCount } from './amounts';
export { AuthorizeForm, type SharedCard } from './AuthorizeForm';
export { CardFace } from './CardFace';
export { dateForm } from './dateForm';
export { OptionPopMenu, type PopOption } from './OptionPopMenu';
