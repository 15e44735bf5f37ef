/*
 * Holds the building blocks from which inspectors for the single block types are put together.
 * Each section takes no block from its parent: those that need one read the first selected from
 * the engine, and the others go by features or leave it to the controls inside. A section that
 * isn't offered returns null, heading included, so a caller can list sections without checking
 * first. Hooks run before such a return, which keeps their order the same at each render.
 */
import {
  AnimationSubInspector,
  PlaybackSpeedControl,
  TransitionSubInspector,
  TrimInspector,
  VolumeControl,
} from 'editor-kit/ui/clip-controls'
import { canHaveTransition } from 'editor-kit/ui/clips'
import { Checkbox, SectionRow, Separator } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, InspectorSection, UngroupButton, useRolePermission, useUIEventEmit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { AdjustmentsInspector, BlurInspector } from '../adjustments'
import { EffectsInspector, FiltersInspector } from '../effects'
import { ShadowInspector } from '../shadow'
import { TextPathInspector } from '../text'
import { NeighbourSection } from './neighbours'

export const AnimationsSection = followsDesign(function AnimationsSection({ engine: { block: api } }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const [block] = api.findAllSelected()
  // The order matters: the engine is asked about animation support after it is certain that there
  // is a block.
  if (block === undefined || !feature.isEnabled('zv.zelvan.animations') || !api.supportsAnimation(block)) return null
  return (
    <InspectorSection title={t('input.animations')}>
      <AnimationSubInspector.Control />
    </InspectorSection>
  )
})

export const TransitionsSection = followsDesign(function TransitionsSection({ engine }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const [block, ...others] = engine.block.findAllSelected()
  // Unlike the other sections here, this one wants exactly one block; a second one in the
  // selection hides it.
  const isOffered =
    block !== undefined &&
    others.length === 0 &&
    feature.isEnabled('zv.zelvan.transitions') &&
    canHaveTransition(engine, block)
  if (!isOffered) return null
  return (
    <InspectorSection title={t('input.transitions')}>
      <TransitionSubInspector.Control />
    </InspectorSection>
  )
})

/**
 * Names that are completed to `zv.zelvan.…`. One enabled feature is enough for `hasEffects`: with
 * just `filter` on, a block that supports effects still gets the section.
 */
const effectFeatures = ['adjustment', 'filter', 'effect', 'blur']

export const AppearanceSection = followsDesign(function AppearanceSection({ engine: { block: api } }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const [block] = api.findAllSelected()
  if (block === undefined) return null
  const hasEffects = api.supportsEffects(block) && effectFeatures.some((name) => feature.isEnabled(`zv.zelvan.${name}`))
  const hasBlur = api.supportsBlur(block) && feature.isEnabled('zv.zelvan.blur')
  const hasShadow = api.supportsDropShadow(block) && feature.isEnabled('zv.zelvan.shadow')
  // Keeps the heading from standing over nothing when neither effects, blur nor shadow are
  // offered. Further down, the separator needs both effects and shadow, so that it has something
  // on either side.
  if (!hasEffects && !hasBlur && !hasShadow) return null
  return (
    <InspectorSection title={t('input.appearance')}>
      <AdjustmentsInspector.Control />
      <FiltersInspector.Control />
      <EffectsInspector.Control />
      <BlurInspector.Control />
      {hasEffects && hasShadow && (
        <SectionRow>
          <Separator />
        </SectionRow>
      )}
      <TextPathInspector.Control />
      <ShadowInspector.Control />
    </InspectorSection>
  )
})

export const ExportSection = followsDesign(function ExportSection({ engine: { block: api } }) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const [block] = api.findAllSelected()
  // A hook inside the condition is fine here, as it is reached at each render and comes before the
  // first return.
  if (!useRolePermission('ui/manageExportable')) return null
  return (
    <InspectorSection title={t('input.export')}>
      {block !== undefined && (
        <Checkbox
          name="exportable"
          label={t('input.showInExport')}
          icon="@zelvan/EyeOpen"
          checked={api.isIncludedInExport(block)}
          onChange={(isIncluded) => {
            // Written first and reported second, so that whoever reacts to the event finds the new
            // value.
            api.setIncludedInExport(block, isIncluded)
            emit('action.property.update')
          }}
        />
      )}
    </InspectorSection>
  )
})

export const GuidesSection = followsDesign(function GuidesSection() {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  // Either feature is enough for the section. `NeighbourSection` still shows nothing when the host
  // has handed in no control for it.
  if (!feature.isEnabled('zv.zelvan.rulers') && !feature.isEnabled('zv.zelvan.page.printMarks.safetyMargin'))
    return null
  return <NeighbourSection name="GridsAndGuidesControl" title={t('input.guides')} />
})

export const UngroupSection = followsDesign(function UngroupSection() {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  // Both the group feature and its finer ungroup feature have to be on.
  if (!feature.isEnabled('zv.zelvan.group') || !feature.isEnabled('zv.zelvan.group.ungroup')) return null
  return (
    <InspectorSection title={t('input.selection')}>
      <SectionRow>
        <UngroupButton variant="regular" centered />
      </SectionRow>
    </InspectorSection>
  )
})

export const AudioSection = followsDesign(function AudioSection() {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  // The names and the variables go by position, so a change in one list has to be made in the
  // other.
  const [trims, hasVolume, hasSpeed] = ['trim', 'volume', 'playbackSpeed'].map((name) =>
    feature.isEnabled(`zv.zelvan.${name}`),
  )
  // One element used in two places, which React allows because an element is a mere description.
  const line = (
    <SectionRow>
      <Separator />
    </SectionRow>
  )
  // Each line depends on the features on both sides of it: with trim and volume on and speed off,
  // the first line is drawn and the second is not.
  return (
    <InspectorSection title={t('component.audio.properties')}>
      <TrimInspector.Control />
      {trims && hasVolume && line}
      <VolumeControl />
      {hasVolume && hasSpeed && line}
      {hasSpeed && <PlaybackSpeedControl />}
    </InspectorSection>
  )
})
