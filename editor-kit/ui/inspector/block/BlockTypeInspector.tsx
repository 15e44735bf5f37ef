/*
 * Chooses the inspector sections for a selected block from the last part of its type. A table maps
 * each kind to an ordered list of components, which are rendered without props and so look up the
 * selection themselves. Small wrappers adapt parts that need a name, a title or an extra condition
 * to that shape.
 */
import { isLegacyVideoMode } from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, InspectorSection, useLegacySceneModeChecks } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import type { ComponentType } from 'react'
import { FillSection } from '../fill'
import { CutoutSection, ExclusionAreaSettings, ShapeOptionsSection } from '../shape'
import { StrokeSection } from '../stroke'
import { CharacterSection, TextBackgroundSection, TextColorSection } from '../text'
import { LayerSection } from '../transform'
import { CaptionPanelControl } from './CaptionPanelControl'
import { Neighbour, NeighbourSection } from './neighbours'
import {
  AnimationsSection,
  AppearanceSection,
  AudioSection,
  ExportSection,
  GuidesSection,
  TransitionsSection,
  UngroupSection,
} from './sections'

const DocumentSection = () => <Neighbour name="DocumentSettings" />
/**
 * Defined at module level, like the other wrappers, so that their identity is stable; a component
 * made during a render would be mounted anew each time.
 */
const PageResizeSection = () => <NeighbourSection name="PageResizeControl" />

/** A page of a film can't be left out of it. */
const PageExportSection = followsDesign(function PageExportSection({ engine }) {
  // In legacy video mode this yields false, which React renders as nothing.
  return !isLegacyVideoMode(engine.scene.getMode(), useLegacySceneModeChecks()) && <ExportSection />
})

const CaptionSection = followsDesign(function CaptionSection() {
  const t = useTranslate()
  return (
    <InspectorSection title={t('input.caption')}>
      <CaptionPanelControl />
    </InspectorSection>
  )
})

const CutoutSettings = () => (
  <CutoutSection>
    <ExportSection />
  </CutoutSection>
)

/**
 * Shared by text and caption, so a change here reaches both.
 */
const writtenColors = [TextColorSection, StrokeSection, TextBackgroundSection]

/** What is shown of a selected block, by the end of its type. */
const sections: Readonly<Record<string, readonly ComponentType[]>> = {
  scene: [DocumentSection],
  page: [
    PageResizeSection,
    ShapeOptionsSection,
    FillSection,
    StrokeSection,
    AppearanceSection,
    GuidesSection,
    PageExportSection,
  ],
  graphic: [
    LayerSection,
    ShapeOptionsSection,
    FillSection,
    StrokeSection,
    AnimationsSection,
    TransitionsSection,
    AppearanceSection,
    ExportSection,
  ],
  text: [
    LayerSection,
    CharacterSection,
    ...writtenColors,
    AnimationsSection,
    TransitionsSection,
    AppearanceSection,
    ExportSection,
  ],
  caption: [
    LayerSection,
    CaptionSection,
    CharacterSection,
    ...writtenColors,
    AnimationsSection,
    AppearanceSection,
    ExportSection,
  ],
  group: [LayerSection, UngroupSection, AnimationsSection, ExportSection],
  audio: [AudioSection],
  cutout: [LayerSection, CutoutSettings],
  exclusionArea: [LayerSection, ShapeOptionsSection, ExclusionAreaSettings],
}

export const BlockTypeInspector = followsDesign(function BlockTypeInspector({
  blockType,
}: {
  readonly blockType: string
}) {
  const { feature } = useEditorSDK()
  // '//zv.zelvan.ozm/text' gives 'text'. A type without a slash is used whole, since -1 + 1 is 0.
  const kind = blockType.slice(blockType.lastIndexOf('/') + 1)
  // Without this check a caption would still show its other sections, and an empty caption
  // section, as the control in it hides itself when the feature is off.
  if (kind === 'caption' && !feature.isEnabled('zv.zelvan.video.caption')) return null
  // A kind that the table lacks renders nothing. Two kinds with the same component at the same
  // index, such as LayerSection for graphic and text, let React keep that instance when the
  // selection changes.
  return sections[kind]?.map((Part, index) => <Part key={index} />)
})
