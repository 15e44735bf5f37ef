/*
 * Draws typefaces as cards, each name set in its own font, with the variants unfolding below where
 * there is more than one. Which cards are open is kept here, by id; the choice belongs to the
 * caller, comes in as `selected` and goes out through `onSelect`. A row watches its own label and,
 * once that comes near, lets its loaders fetch: the representative font first, the others after
 * the row has first been opened.
 */
import { useStableCallback } from 'basics/react'
import { memo, useCallback, useRef, useState } from 'react'
import { Icon } from '../icon'
import { TextCardList } from '../text-card-list'
import {
  fontKey,
  type ListedTypeface,
  representativeFont,
  sortFontVariants,
  type TypefaceFont,
  type TypefaceSelection,
  typefaceLabelStyle,
} from './typefaces'
import { useComesNear } from './useComesNear'
import { type ResolveFontUri, TypefaceFontLoader } from './useFontFaceLoader'

/**
 * `font` is left out when the typeface's own card is chosen, and given when one of its variants
 * is.
 */
type OnSelect = (typeface: ListedTypeface, font?: TypefaceFont) => void

export interface TypefaceListViewProps {
  readonly typefaces: readonly ListedTypeface[]
  /**
   * Matched to a typeface by name, not by id.
   */
  readonly selected?: TypefaceSelection
  readonly onSelect: OnSelect
  readonly toggleVariantsAriaLabel: (typefaceName: string) => string
  /**
   * When a font is released, an address that differs from the one given is revoked as an object
   * URL. A blob address therefore has to be made anew for each call.
   */
  readonly resolveUri?: ResolveFontUri
}

/** Typefaces to choose from, each shown in itself. Its fonts load when it comes near, since there may be hundreds. */
export function TypefaceListView({
  typefaces,
  selected,
  onSelect,
  toggleVariantsAriaLabel,
  resolveUri,
}: TypefaceListViewProps) {
  const [openIds, setOpenIds] = useState<ReadonlySet<string>>(new Set())
  // Rows are memoized and compare props by identity, so a handler written inline by the caller
  // would otherwise count as changed at every render.
  const select = useStableCallback(onSelect)
  const resolve = useStableCallback(resolveUri)
  const toggle = useCallback(
    (id: string) =>
      setOpenIds((current) => {
        // React skips the update when it gets the same set back, so the change is made on a copy.
        const next = new Set(current)
        // `delete` tells whether the id was there. With `a` open, toggling `a` leaves none open,
        // and toggling `b` leaves both.
        if (!next.delete(id)) next.add(id)
        return next
      }),
    [],
  )
  // Rows that the selection doesn't name get undefined, so their `selected` prop stays the same
  // while the choice moves between others.
  return (
    <TextCardList>
      {typefaces.map((typeface) => (
        <TypefaceRow
          key={typeface.id}
          typeface={typeface}
          selected={selected?.typeface.name === typeface.name ? selected : undefined}
          isOpen={openIds.has(typeface.id)}
          toggleLabel={toggleVariantsAriaLabel}
          onToggle={toggle}
          onSelect={select}
          resolveUri={resolve}
        />
      ))}
    </TextCardList>
  )
}
TypefaceListView.displayName = 'designsystem/TypefaceListView'

interface RowProps {
  readonly typeface: ListedTypeface
  /** Only where it names this typeface. */
  readonly selected: TypefaceSelection | undefined
  readonly isOpen: boolean
  readonly toggleLabel: TypefaceListViewProps['toggleVariantsAriaLabel']
  readonly onToggle: (id: string) => void
  readonly onSelect: OnSelect
  readonly resolveUri: ResolveFontUri | undefined
}

const TypefaceRow = memo(function TypefaceRow({
  typeface,
  selected,
  isOpen,
  toggleLabel,
  onToggle,
  onSelect,
  resolveUri,
}: RowProps) {
  const { id, name, fonts } = typeface
  const label = useRef<HTMLSpanElement>(null)
  // Stays true once set, so scrolling away doesn't release the fonts.
  const isNear = useComesNear(label)
  const [wasOpen, setWasOpen] = useState(isOpen)
  // Set while rendering, so React renders again at once with the new value. It never goes back:
  // closing the row keeps its variant loaders mounted, whereas unmounting them would take the
  // fonts off the page.
  if (isOpen && !wasOpen) setWasOpen(true)

  // Undefined for a typeface without fonts; the loaders below skip it.
  const shownFont = representativeFont(fonts)
  const hasVariants = fonts.length > 1
  // The mark sits on the card unless a chosen variant is in view to carry it. With bold chosen, an
  // open row leaves the mark to the bold variant, and a closed one takes it back.
  const isActive = Boolean(selected && !(hasVariants && isOpen && selected.font))
  // The representative font is among the sorted ones under the same key, so its loader carries on
  // when the others join it.
  const needed = wasOpen ? sortFontVariants(fonts) : [shownFont]
  return (
    <TextCardList.Card
      id={id}
      isActive={isActive}
      onSelect={() => onSelect(typeface)}
      isOpen={isOpen}
      onToggleOpen={onToggle}
      toggleAriaLabel={toggleLabel(name)}
      content={hasVariants && <TypefaceVariantList typeface={typeface} selected={selected} onSelect={onSelect} />}
    >
      <TextCardList.Label ref={label} style={typefaceLabelStyle(name, shownFont)}>
        {name}
      </TextCardList.Label>
      {isActive && <ChosenMark />}
      {needed.map(
        (font) =>
          font && (
            <TypefaceFontLoader
              key={fontKey(font)}
              fontFamily={name}
              font={font}
              resolveUri={resolveUri}
              enabled={isNear}
            />
          ),
      )}
    </TextCardList.Card>
  )
})

const ChosenMark = () => (
  <TextCardList.Trailing>
    <Icon icon="@zelvan/Checkmark" />
  </TextCardList.Trailing>
)

interface VariantsProps {
  readonly typeface: ListedTypeface
  readonly selected: TypefaceSelection | undefined
  readonly onSelect: OnSelect
}

/** The fonts of a typeface. */
export function TypefaceVariantList({ typeface, selected, onSelect }: VariantsProps) {
  // Checked here as well, since this list is exported and may be handed a selection that names
  // another typeface.
  const chosen = selected?.typeface.name === typeface.name ? selected : undefined
  return (
    <TextCardList>
      {sortFontVariants(typeface.fonts).map((font) => (
        <TypefaceVariantRow
          key={fontKey(font)}
          typeface={typeface}
          font={font}
          isSelected={Boolean(chosen && chosen.font?.weight === font.weight && chosen.font?.style === font.style)}
          onSelect={onSelect}
        />
      ))}
    </TextCardList>
  )
}

interface VariantProps {
  readonly typeface: ListedTypeface
  readonly font: TypefaceFont
  readonly isSelected: boolean
  readonly onSelect: OnSelect
}

/**
 * Its card id joins typeface, weight and style, as in `3.bold.normal`, with `normal` for what is
 * missing.
 */
const TypefaceVariantRow = memo(function TypefaceVariantRow({ typeface, font, isSelected, onSelect }: VariantProps) {
  return (
    <TextCardList.Card
      id={`${typeface.id}.${font.weight ?? 'normal'}.${font.style ?? 'normal'}`}
      isActive={isSelected}
      onSelect={() => onSelect(typeface, font)}
    >
      <TextCardList.Label style={typefaceLabelStyle(typeface.name, font)}>
        {font.subFamily ?? typeface.name}
      </TextCardList.Label>
      {isSelected && <ChosenMark />}
    </TextCardList.Card>
  )
})
