import type { Color } from 'editor-kit/api'
import type { PreviewColor } from 'editor-kit/ui/design-system'
import type { GradientSelection, Snapshot } from 'editor-kit/ui/frame'

/** A colour of the selection: what it is, how it is changed, and what of that is offered. Each topic with a colour gives one. */
export interface ColorPropertyState extends GradientSelection {
  /** Of a gradient, the colour of the stop in work. */
  readonly color: Color
  /** Makes no undo step. */
  readonly setColor: (color: Color) => void
  /** All that `setColor` may change, by block and path; nothing when the block is gone. */
  readonly captureColor: () => Snapshot | null | undefined
  readonly previewColor: PreviewColor
  readonly isPropertyEnabled: boolean
  /** Only where the property can be switched off. */
  readonly setIsPropertyEnabled?: (isEnabled: boolean) => void
  readonly isAllowedByScope: boolean
  readonly isAllowedByFeature: boolean
  readonly showPicker: boolean
  readonly includeAlpha: boolean
  readonly showLibrary: boolean
}
