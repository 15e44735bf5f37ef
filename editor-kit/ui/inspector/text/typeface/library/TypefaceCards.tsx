import type { TrelvoEngine } from 'editor-kit/engine'
import type { Font, Typeface } from 'editor-kit/module'
import {
  type ListedTypeface,
  type TypefaceFont,
  TypefaceListView,
  type TypefaceSelection,
} from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { useUIEventEmit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useCallback } from 'react'
import { type SelectedTypeface, useSelectedTypeface } from '../selectedTypeface'

/** Typefaces to choose from for the selected text, with the present one marked. */
export function TypefaceCards({ typefaces }: { readonly typefaces: readonly ListedTypeface[] }) {
  const t = useTranslate()
  return (
    <TypefaceListView
      typefaces={typefaces}
      selected={markedTypeface(useSelectedTypeface())}
      onSelect={useApplyTypeface()}
      toggleVariantsAriaLabel={useCallback((name) => t('component.typefaceLibrary.toggleVariants', { name }), [t])}
      resolveUri={useResolveFontUri()}
    />
  )
}

function markedTypeface(selected: SelectedTypeface | undefined): TypefaceSelection | undefined {
  if (!selected || selected.hasMixedTypefaces) return undefined
  const { typeface, font, hasMixedStylesOrWeights } = selected
  return hasMixedStylesOrWeights ? { typeface } : { typeface, font }
}

/** Sets the selected text in a typeface; of a text that is being written, the marked characters. */
function useApplyTypeface() {
  const { block: api } = useEditorEngine()
  const emit = useUIEventEmit()
  return ({ name, fonts }: ListedTypeface, font?: TypefaceFont) => {
    const [block] = api.findAllSelected()
    if (block === undefined) return
    const typeface = { name, fonts } as Typeface
    // By way of a typeface of one font: weight and style, set one after the other, may pass through a font that there isn't.
    if (font) api.setTypeface(block, { name, fonts: [font as Font] })
    api.setTypeface(block, typeface)
    emit('action.property.update')
  }
}

function useResolveFontUri() {
  const engine = useEditorEngine()
  return useCallback((uri: string) => resolveFontUri(engine, uri), [engine])
}

/** Fonts that the engine or a design brings lie where the page can't load them from. */
async function resolveFontUri({ editor }: Pick<TrelvoEngine, 'editor'>, uri: string): Promise<string> {
  const read = readers.find(([scheme]) => uri.startsWith(scheme))?.[1]
  try {
    if (!read) return await editor.getAbsoluteURI(uri)
    return URL.createObjectURL(new Blob([...read(editor, uri)] as BlobPart[]))
  } catch {
    return uri
  }
}

type Reader = (editor: TrelvoEngine['editor'], uri: string) => readonly Uint8Array[]

const readers: readonly (readonly [scheme: string, read: Reader])[] = [
  ['buffer://', (editor, uri) => [editor.getBufferData(uri, 0, editor.getBufferLength(uri))]],
  [
    'bundle://',
    (editor, uri) => {
      const chunks: Uint8Array[] = []
      editor.getResourceData(uri, 1 << 20, (chunk: Uint8Array) => chunks.push(chunk) > 0)
      return chunks
    },
  ],
]
