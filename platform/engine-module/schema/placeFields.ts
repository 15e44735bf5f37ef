import {
  contentFillModes,
  horizontalAlignments,
  type PositionMode,
  placementModes,
  type SizeMode,
  verticalAlignments,
} from 'editor-kit/module'
import { bool, choice, float, length } from './field'

/** Place, size and crop: kept in the mode of each axis, while `geometry/` works out the frames that follow. */
export const placeFields = {
  x: length(0),
  y: length(0),
  xMode: choice<PositionMode>(placementModes, 'Absolute'),
  yMode: choice<PositionMode>(placementModes, 'Absolute'),
  width: length(100),
  height: length(100),
  widthMode: choice<SizeMode>(placementModes, 'Absolute'),
  heightMode: choice<SizeMode>(placementModes, 'Absolute'),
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
  contentFillMode: choice(contentFillModes, 'Crop'),
  contentFillHorizontalAlignment: choice(horizontalAlignments, 'Center'),
  contentFillVerticalAlignment: choice(verticalAlignments, 'Center'),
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
