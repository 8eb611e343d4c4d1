import { BackButton } from '@/common/header/BackButton';

/** The back button, next to the name of the company's fuel service. */
export const OilBackButton = ({ onClick }: { onClick?: () => unknown }) => (
  <BackButton title="qvyhText" color="rgba(0,0,0,0.08)" onClick={onClick} />
);
