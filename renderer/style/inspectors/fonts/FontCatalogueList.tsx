/*
 * Lists typefaces under a search field: the style's own first, then those of the catalogue that
 * the style does not have yet. Typing filters the own fonts here, and the same text goes to the
 * catalogue hook, which loads further fonts as the end of the list comes into view. Choosing an
 * own face calls onPick at once, while a catalogue font, or a variant that the style lacks, goes
 * through add. Only one row is open at a time, and all rows are disabled while a font is being
 * added.
 */
import { type ReactNode, useRef, useState } from 'react'
import type { CatalogueFont, StyleFont } from 'renderer/bridge'
import { type FontPreview, fontPreview } from 'renderer/chat'
import { styleFontStack } from '../../document'
import type { ChosenFont, FontsService } from '../../panel/fontsService'
import { FontRow } from './FontRow'
import { FontSearchField } from './FontSearchField'
import { type FontVariant, FontVariantLabel } from './FontVariantLabel'
import { familyVariants, hasVariant, ownVariants, variantName } from './fontVariants'
import { useFontAdding } from './useFontAdding'
import { useFontCatalogue } from './useFontCatalogue'
import { useOnVisible } from './useOnVisible'
import './font-list.css'

interface FontCatalogueListProps {
  readonly kitId: string
  readonly fonts: readonly StyleFont[]
  /** The face in use. */
  readonly value?: string | null
  readonly weight?: number | null
  readonly italic?: boolean
  readonly busy: boolean
  readonly search?: FontsService['search']
  readonly choose?: (font: ChosenFont) => Promise<void>
  readonly preview?: FontPreview
  readonly onPick: (face: string, variant?: FontVariant) => void
}

/** Typefaces to choose from: first the style's own, then the catalogue's, each in its own letters. */
export function FontCatalogueList(props: FontCatalogueListProps) {
  const { kitId, fonts, value, weight = null, italic = false, busy, search, choose, onPick } = props
  const { preview = fontPreview } = props
  const [text, setText] = useState('')
  // Key of the open row. A single value means that opening one row closes the other.
  const [openRow, setOpenRow] = useState<string | null>(null)
  const { adding, failure, add } = useFontAdding(choose)
  const { catalogue, loadNext } = useFontCatalogue(text, search)
  const end = useRef<HTMLDivElement>(null)
  // Watches the empty div below the list, which is rendered in every state, so that there is
  // something to watch even when no font matches. The margin is meant to start loading before the
  // end is reached.
  useOnVisible(end, loadNext, [catalogue], { margin: '160px' })

  const wanted = text.trim().toLowerCase()
  // An empty search text is part of every name, so all the own fonts pass.
  const own = fonts.filter(({ family }) => family.toLowerCase().includes(wanted))
  // Built from all the style's fonts, not just those that match the search, and in lower case, so
  // that a catalogue entry for the same family is dropped even if its letter case differs.
  const ownFamilies = new Set(fonts.map(({ family }) => family.toLowerCase()))
  const others = catalogue.fonts.filter(({ family }) => !ownFamilies.has(family.toLowerCase()))
  // Without a search function there is no catalogue to wait for, so the skeleton stays away and an
  // empty list can say so.
  const isLoading = !!search && catalogue.state === 'loading'
  const disabled = busy || adding !== null

  // Whether a row is open goes by key, but adding and errors go by family. The prefixes "own:" and
  // "all:" keep a face and a catalogue family of the same name from opening together, while two
  // own faces of one family show the same progress and error.
  const rowState = (key: string, family: string) => ({
    family,
    isOpen: openRow === key,
    onToggle: () => setOpenRow(openRow === key ? null : key),
    isAdding: adding === family,
    error: failure?.family === family ? failure.message : null,
  })

  const ownRow = (font: StyleFont) => {
    const { face, family, catalogue: entry } = font
    const fontFamily = styleFontStack(kitId, face, font)
    return (
      <FontRow
        key={`own:${face}`}
        {...rowState(`own:${face}`, family)}
        label={<span style={{ fontFamily }}>{family}</span>}
        isChosen={face === value}
        disabled={disabled}
        onPick={() => onPick(face)}
        variants={ownVariants(font).map((variant) => {
          // True if the style has this variant, or if the font has no catalogue entry from which
          // it could be added. Such a variant is shown in the style's own face and picked
          // directly; any other uses the preview and is added on click.
          const isHere = hasVariant(font, variant) || !entry
          const style = { fontFamily, fontWeight: variant.weight, fontStyle: variant.italic ? 'italic' : 'normal' }
          return {
            name: variantName(variant),
            label: isHere ? (
              <span style={style}>{variantName(variant)}</span>
            ) : (
              <FontVariantLabel family={family} variant={variant} text={variantName(variant)} preview={preview} />
            ),
            isChosen: face === value && variant.weight === weight && variant.italic === italic,
            // The promise is dropped on purpose: progress and errors reach the row through adding
            // and failure, not through this call.
            onPick: () => (isHere ? onPick(face, variant) : void add({ family, ...entry }, variant)),
          }
        })}
      />
    )
  }
  // A row for a font that the style does not have, so it is never marked as chosen. Clicking the
  // row adds the font without naming a variant, while a click on a variant passes that one along.
  // Without a choose function the row is disabled.
  const catalogueRow = (font: CatalogueFont) => {
    const { family } = font
    return (
      <FontRow
        key={`all:${family}`}
        {...rowState(`all:${family}`, family)}
        label={<FontVariantLabel family={family} text={family} preview={preview} />}
        isChosen={false}
        disabled={disabled || !choose}
        onPick={() => void add(font)}
        variants={familyVariants(font).map((variant) => ({
          name: variantName(variant),
          label: <FontVariantLabel family={family} variant={variant} text={variantName(variant)} preview={preview} />,
          isChosen: false,
          onPick: () => void add(font, variant),
        }))}
      />
    )
  }

  // A search joins both lists under one title, own fonts first; otherwise they stand apart, with a
  // rule between them only if both have rows. While loading, the skeleton has eight bars for an
  // empty catalogue list and three below fonts already shown. The empty note waits until loading
  // has ended, so it does not flash up before the first results.
  return (
    <div className="style-font-catalogue">
      <FontSearchField text={text} onChange={setText} />
      {wanted ? (
        <FontSection title="Search Results">{[...own.map(ownRow), ...others.map(catalogueRow)]}</FontSection>
      ) : (
        <>
          <FontSection title="In this Style">{own.map(ownRow)}</FontSection>
          {own.length > 0 && others.length > 0 && <hr />}
          <FontSection title="All Typefaces">{others.map(catalogueRow)}</FontSection>
        </>
      )}
      {isLoading && (
        <div className="style-font-skeleton" aria-hidden="true">
          {Array.from({ length: others.length ? 3 : 8 }, (_, index) => (
            <span key={index} />
          ))}
        </div>
      )}
      {!own.length && !others.length && !isLoading && <p className="style-inspector-note">No Elements</p>}
      {search && catalogue.state === 'unavailable' && (
        <p className="style-inspector-note">
          The font catalogue is not available right now. These are the style's own fonts.
        </p>
      )}
      <div ref={end} />
    </div>
  )
}

function FontSection({ title, children }: { readonly title: string; readonly children: readonly ReactNode[] }) {
  // Leaves out the heading along with the list when there are no rows. The children must be an
  // array for this test, which is why the search results are spread into one.
  if (!children.length) return null
  return (
    <section>
      <h3>{title}</h3>
      <ul>{children}</ul>
    </section>
  )
}
