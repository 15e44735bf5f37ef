/*
 * Draws the controls and thumbnails for the screenshots of a store listing. Everything shown is
 * read from the engine and read anew after edits, so no copy of the language, variant or pages is
 * kept here. The selects and the strip call functions that change the document, and a failure in
 * one of them is shown below the strip. The selected page belongs to the owner, who is told of a
 * wanted one through `onSelect`.
 */
import type { BlockId } from 'editor-kit/module'
import { useState } from 'react'
import type { EditorController } from '../../controller/EditorController'
import { useAfterEdits } from '../../previews/host/useAfterEdits'
import { type ListingLocale, listingLocales, switchListingLocale } from '../../setup-scenes/listing/captions'
import { activeDeviceVariant, deviceVariants, switchDeviceVariant } from '../../setup-scenes/listing/deviceVariants'
import { Filmstrip } from '../Filmstrip'
import { CustomizeSelect } from './CustomizeSelect'
import styles from './listing.css?inline'

/**
 * The ids are checked against `ListingLocale`, so a language the captions don't know can't be
 * offered here.
 */
const languages: readonly { readonly id: ListingLocale; readonly label: string }[] = [
  { id: 'en', label: 'English' },
  { id: 'de', label: 'Deutsch' },
]

interface Properties {
  readonly controller: EditorController
  readonly selected?: BlockId
  onSelect(page: BlockId): void
}

/** The screenshots of a store listing, and the language and device for which they are seen. */
export function ListingPanel({ controller, selected, onSelect }: Properties) {
  // Empty means that there is nothing to report, and the alert isn't drawn.
  const [error, setError] = useState('')
  const { engine, pageEditing, trelvo } = controller
  // Read together, so that the pages and the variant come from the same moment. Where there are
  // fewer than two variants, `CustomizeSelect` draws no choice of device. Once the feature for
  // adding is off, the button to add is disabled.
  const listing = useAfterEdits(engine, () => ({
    pages: controller.pages(),
    locale: listingLocales(engine).locale,
    variants: deviceVariants(engine),
    variant: activeDeviceVariant(engine),
    isFull: !trelvo.feature.isEnabled('brisel.listing.add'),
  }))
  // The former message goes before each action, so it doesn't outlast an attempt that succeeds.
  // Just what is thrown during the call is caught; a promise that fails later wouldn't be.
  const run = (action: () => void) => {
    setError('')
    try {
      action()
    } catch (failure) {
      setError(String(failure))
    }
  }
  return (
    <section className="listing-panel listing-slides" aria-label="Store listing controls">
      <style>{styles}</style>
      <div className="listing-top">
        <CustomizeSelect
          label="Language"
          value={listing.locale}
          options={languages}
          onChange={(locale) => run(() => switchListingLocale(engine, locale))}
        />
        <CustomizeSelect
          label="Device variant"
          value={listing.variant}
          options={listing.variants.map((variant) => ({ id: variant, label: variant }))}
          onChange={(variant) =>
            run(() => {
              // The switch comes first, and the pages are then asked of the controller again:
              // `listing.pages` is still the list from the last drawing. The first page of the new
              // list is selected, if there is one.
              switchDeviceVariant(engine, variant)
              const [first] = controller.pages()
              if (first !== undefined) onSelect(first)
            })
          }
        />
      </div>
      <div className="listing-thumbnails listing-overview">
        <Filmstrip
          controller={controller}
          pages={listing.pages}
          selected={selected}
          overview
          vertical
          itemName="screenshot"
          onSelect={onSelect}
          onAdd={() => run(() => onSelect(pageEditing.add()))}
          addDisabled={listing.isFull}
          onDelete={(page) => run(() => pageEditing.deleteListingPage(page))}
          onReorder={(page, target, isAfter) => run(() => pageEditing.reorder(page, target, isAfter))}
        />
      </div>
      {error && <p role="alert">{error}</p>}
    </section>
  )
}
