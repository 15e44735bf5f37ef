/*
 * Lets a person switch a fill between one colour and a gradient, and edit that gradient in place.
 * The component holds no state: mode, stops, active stop and control points come in as props, and
 * edits go out through the matching callbacks. onRelease is handed on as the end of a mode choice,
 * a stop change or an angle change, so that the owner can tell a finished edit from the steps on
 * the way to it. Since the props of a gradient are optional, a picker for a single colour passes
 * none of them and gets nothing drawn.
 */
import {
  type FillMode,
  findNearestNamedColor,
  type GradientControlPoints,
  type GradientStop,
  isGradientFillType,
  rgbaToHex,
} from 'editor-kit/ui/design-rules'
import { ColorModeSelect, GradientControls, isSmallViewport } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'

/** The gradient of a fill, for pickers that may make one. */
export interface GradientSelection {
  readonly colorMode?: FillMode
  readonly setColorMode?: (mode: FillMode) => void
  readonly showGradientControls?: boolean
  /**
   * The gradient controls need the stops, both callbacks for them and the aspect ratio; if one is
   * undefined, only the mode select is drawn. The active id and the control points may be missing.
   */
  readonly gradientStops?: readonly GradientStop[]
  readonly onGradientStopsChange?: (stops: readonly GradientStop[]) => void
  readonly activeGradientStopId?: string
  readonly onActiveGradientStopChange?: (id: string) => void
  readonly gradientControlPoints?: GradientControlPoints
  readonly setGradientControlPoints?: (points: GradientControlPoints) => void
  /**
   * Compared with undefined rather than tested for truth, so that a ratio of 0 doesn't hide the
   * controls.
   */
  readonly gradientAspectRatio?: number
}

interface FillSectionProps extends GradientSelection {
  readonly isDisabled: boolean
  readonly onRelease?: () => void
}

/** One colour or a gradient, and the gradient's own controls. */
export function FillSection({
  colorMode = 'Solid',
  setColorMode,
  gradientStops,
  onGradientStopsChange,
  activeGradientStopId,
  onActiveGradientStopChange,
  gradientControlPoints,
  setGradientControlPoints,
  gradientAspectRatio,
  isDisabled,
  onRelease,
}: FillSectionProps) {
  const t = useTranslate()
  const isSmall = isSmallViewport()
  // No setter means no choice of mode, so even the controls of a gradient that is already set stay
  // away. The return comes after useTranslate because React needs the same hooks at each render.
  if (!setColorMode) return null
  return (
    <>
      <ColorModeSelect
        mode={colorMode}
        setMode={setColorMode}
        isDisabled={isDisabled}
        onCommit={onRelease}
        labels={{
          solid: t('property.fillType.solid'),
          solidDescription: t('property.fillType.solid.description'),
          linear: t('property.gradientType.linear'),
          linearDescription: t('property.gradientType.linear.description'),
          radial: t('property.gradientType.radial'),
          radialDescription: t('property.gradientType.radial.description'),
          conical: t('property.gradientType.conical'),
          conicalDescription: t('property.gradientType.conical.description'),
        }}
      />
      {isGradientFillType(colorMode) &&
        gradientStops &&
        onGradientStopsChange &&
        onActiveGradientStopChange &&
        gradientAspectRatio !== undefined && (
          <GradientControls
            stops={gradientStops}
            onStopsChange={onGradientStopsChange}
            activeStopId={activeGradientStopId}
            onActiveStopChange={onActiveGradientStopChange}
            onStopsChangeEnd={onRelease}
            controlPoints={gradientControlPoints}
            onControlPointsChange={setGradientControlPoints}
            onAngleChangeEnd={onRelease}
            aspectRatio={gradientAspectRatio}
            isBarClickInsertDisabled={isSmall}
            isDisabled={isDisabled}
            labels={{
              angleLabel: t('input.gradient.gradientAngle'),
              rotateLabel: t('input.gradient.rotate'),
              flipLabel: t('input.gradient.flip'),
              addStopLabel: t('input.gradient.addStop'),
              deleteStopLabel: t('input.gradient.deleteStop'),
            }}
            getStopAriaLabel={({ isActive, index, total, position, color }) => {
              // Spoken numbers differ from the stored ones: the stop with index 0 of 3 at position
              // 0.256 is read as 1 of 3 at 26.
              const description = t('input.gradient.colorStop.description', {
                type: t(isActive ? 'input.gradient.colorStop.active' : 'input.gradient.colorStop'),
                index: index + 1,
                total,
                position: Math.round(position * 100),
                color: findNearestNamedColor(color).name,
                hex: rgbaToHex(color),
              })
              // The hint on how to activate a stop would be wrong for the one that is active
              // already.
              return isActive ? description : `${description} ${t('input.gradient.activateColorStop')}`
            }}
          />
        )}
    </>
  )
}
