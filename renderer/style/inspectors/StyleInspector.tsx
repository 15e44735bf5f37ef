/*
 * Renders the inspector panel that fits the current selection inside one sidebar, or nothing when
 * selectionExists rejects the selection. That check also narrows the type, so inspectorOf can
 * switch on the selection's kind without handling null. The shared inputs go to the chosen panel
 * unchanged, together with the id, index or variant that tells it what to edit.
 */
import type { StyleSelection } from '../document'
import { CtaInspector } from './cta/CtaInspector'
import type { InspectorInputs } from './frame/InspectorInputs'
import { selectionExists } from './frame/selectionExists'
import { GraphicInspector } from './GraphicInspector'
import { ImageInspector } from './ImageInspector'
import { LogoInspector } from './LogoInspector'
import { PairingInspector } from './pairing/PairingInspector'
import { SwatchInspector } from './SwatchInspector'
import { HighlightInspector } from './text/HighlightInspector'
import { TextStyleInspector } from './text/TextStyleInspector'

interface StyleInspectorProps extends InspectorInputs {
  readonly selection: StyleSelection | null
}

/** Edits the one element that is selected on the sheet. */
export function StyleInspector({ selection, ...inputs }: StyleInspectorProps) {
  if (!selectionExists(inputs.canvas, selection)) return null
  return (
    <aside className="style-inspector" aria-label="Style inspector" data-ik-scroll>
      {inspectorOf(selection, inputs)}
    </aside>
  )
}

function inspectorOf(selection: StyleSelection, inputs: InspectorInputs) {
  const { generalHighlight } = inputs.canvas
  switch (selection.kind) {
    case 'logo':
      return <LogoInspector {...inputs} />
    case 'swatch':
      return <SwatchInspector {...inputs} id={selection.id} />
    case 'text':
      // The key remounts the panel when another text style is selected, so local state from one
      // style doesn't carry over to the next.
      return <TextStyleInspector key={selection.id} {...inputs} id={selection.id} />
    case 'graphic':
      return <GraphicInspector key={selection.index} {...inputs} index={selection.index} />
    case 'image':
      return <ImageInspector {...inputs} index={selection.index} />
    case 'highlight': {
      const { index } = selection
      return <HighlightInspector key={index} {...inputs} index={index} general={index === generalHighlight} />
    }
    case 'generalHighlight':
      // The key "general" differs from the index keys above, so moving between a plain highlight
      // and the general one remounts the inspector even when both have the same index.
      return <HighlightInspector key="general" {...inputs} index={generalHighlight} general />
    case 'cta':
      return <CtaInspector {...inputs} variant={selection.variant} />
    case 'pairing':
      return <PairingInspector key={selection.id} {...inputs} id={selection.id} />
  }
}
