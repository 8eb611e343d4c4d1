/*
 * Defers the import of the video viewer until it is requested.
 */
import { lazyView } from '@/app/host/views/lazyView';
import type { VideoProps } from '@/common/viewers/Video';

export const LazyVideo = lazyView<VideoProps>(() => import('@/common/viewers/Video').then((module) => module.Video));
