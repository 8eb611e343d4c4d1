/*
 * Wraps the shared video player so that its module is imported on demand.
 */
import { lazyView } from '@/app/host/views/lazyView';
import type { VideoProps } from '@/common/viewers/Video';

export const FilmView = lazyView<VideoProps>(() => import('@/common/viewers/Video').then((file) => file.Video));
