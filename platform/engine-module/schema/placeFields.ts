import type { ContentFillMode, HorizontalAlignment, PositionMode, SizeMode, VerticalAlignment } from 'editor-kit/module'
import { bool, choice, float, length } from './field'

const modes: readonly PositionMode[] & readonly SizeMode[] = ['Absolute', 'Percent', 'Auto']

/** Place, size and crop: kept in the mode of each axis, while `geometry/` works out the frames that follow. */
export const placeFields = {
  x: length(0),
  y: length(0),
  xMode: choice<PositionMode>(modes, 'Absolute'),
  yMode: choice<PositionMode>(modes, 'Absolute'),
  width: length(100),
  height: length(100),
  widthMode: choice<SizeMode>(modes, 'Absolute'),
  heightMode: choice<SizeMode>(modes, 'Absolute'),
  /** Radians about the frame's centre, exactly as written. */
  rotation: float(0),
  flipHorizontal: bool(false),
  flipVertical: bool(false),

  /** Size of the content against the frame. */
  cropScaleX: float(1),
  cropScaleY: float(1),
  cropRotation: float(0),
  /** Size of the content against the smallest that covers the unrotated frame. */
  cropScaleRatio: float(1),
  /** Fractions of the frame; 0 is centred. */
  cropTranslationX: float(0),
  cropTranslationY: float(0),
  cropFlipHorizontal: bool(false),
  cropFlipVertical: bool(false),
  cropAspectRatioLocked: bool(false),
  contentFillMode: choice<ContentFillMode>(['Crop', 'Cover', 'Contain'], 'Crop'),
  contentFillHorizontalAlignment: choice<HorizontalAlignment>(['Left', 'Center', 'Right'], 'Center'),
  contentFillVerticalAlignment: choice<VerticalAlignment>(['Top', 'Center', 'Bottom'], 'Center'),
}

/** Where a block lies in its parent, and how large it is there. */
export const frameFields = [
  'x',
  'y',
  'xMode',
  'yMode',
  'width',
  'height',
  'widthMode',
  'heightMode',
  'rotation',
] as const satisfies readonly (keyof typeof placeFields)[]
