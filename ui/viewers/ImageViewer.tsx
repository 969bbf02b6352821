import type { ScreenProps } from '#/core/navigation/screens';
import { Layer } from '#/ui/overlays/Layer';
import { Gallery } from './Gallery';

type Props = {
  /** The `uri` of each file's record, never a text as the server sent it: see `viewFile`. */
  images?: string[];
  /** The picture shown first. */
  index?: number;
  visible: boolean;
  onClose: () => void;
};

/** Shows pictures over the whole screen. */
export function ImageViewer({ images = [], index, visible, onClose }: Props) {
  return (
    <Layer visible={visible} onClose={onClose} place="fill">
      <Gallery images={images} first={index} onClose={onClose} />
    </Layer>
  );
}

/** The same as a screen, opened by name. */
export function ImageViewerScreen({ route, navigation }: ScreenProps<'ImageViewer'>) {
  const { imageList, index } = route.params;
  return <Gallery images={imageList} first={index} onClose={() => navigation.goBack()} />;
}
