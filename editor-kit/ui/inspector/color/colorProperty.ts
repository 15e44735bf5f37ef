/*
 * Supplies the two halves of a ColorPropertyState: colorProperty reads and writes a colour of a
 * block, and offeredColors asks the features what may be shown. Their results have no key in
 * common, so a caller can spread both into one state.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { toSRGBColors } from 'editor-kit/ui/design-rules'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { captureIfValid, toPlainData } from 'editor-kit/ui/frame'
import type { ColorPropertyState } from './ColorPropertyState'

type ColorProperty = Pick<ColorPropertyState, 'color' | 'setColor' | 'captureColor' | 'previewColor'>

/** A colour that the engine keeps as a property of its own. */
export function colorProperty(engine: TrelvoEngine, block: BlockId, property: string): ColorProperty {
  const api = engine.block
  const color = api.getColor(block, property)
  return {
    color,
    // The color above is a reading from the time of the call, whereas captureColor asks the engine
    // again whenever it runs.
    setColor: (next) => api.setColor(block, property, next),
    captureColor: () =>
      captureIfValid(engine, [block], () => ({ [`${block}:${property}`]: toPlainData(api.getColor(block, property)) })),
    previewColor: toSRGBColors(color, engine.editor),
  }
}

/**
 * For a topic 'x' without a choice of its own, the features asked are 'x', 'x.color.picker',
 * 'x.color.picker.opacity' and 'x.color.library'. Another choice replaces the 'x.color' part but
 * leaves isAllowedByFeature tied to the topic.
 */
type OfferedColors = Pick<ColorPropertyState, 'isAllowedByFeature' | 'showPicker' | 'includeAlpha' | 'showLibrary'>

/** What the features leave of a topic, and of the choice of its colour. */
export const offeredColors = (
  feature: EditorObject['feature'],
  topic: string,
  choice = `${topic}.color`,
): OfferedColors => ({
  isAllowedByFeature: feature.isEnabled(topic),
  showPicker: feature.isEnabled(`${choice}.picker`),
  includeAlpha: feature.isEnabled(`${choice}.picker.opacity`),
  showLibrary: feature.isEnabled(`${choice}.library`),
})
