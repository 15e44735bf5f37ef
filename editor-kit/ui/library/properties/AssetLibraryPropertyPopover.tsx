/*
 * Opens a popover from a settings button and shows in it either the list of an asset's properties
 * or the colour editor for one of them. A single piece of state decides which: a path stands for
 * the colour view, undefined for the list. The list's controls set it; the back button and closing
 * the popover clear it. Both views share one header, whose buttons change with the path.
 */
import { classNames } from 'basics/react'
import { dequal } from 'dequal'
import type { AssetProperty, ResultAsset } from 'editor-kit/module'
import { Button, Icon, Popover, ThemeContext, Tooltip } from 'editor-kit/ui/design-system'
import { EditorHeading } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useCallback, useContext, useState } from 'react'
import { AssetColorEditor } from './AssetColorEditor'
import styles from './AssetLibraryPropertyPopover.module.css'
import { AssetPropertyControl } from './AssetPropertyControl'
import { propertyLabelKey, useAssetProperties } from './useAssetProperties'

/** Changes what can be set of the asset that the selection carries. */
export function AssetLibraryPropertyPopover({ asset }: { readonly asset: ResultAsset }) {
  const t = useTranslate()
  const { scale } = useContext(ThemeContext)
  /** The library that it belongs to: others may be open beside it. */
  const [boundary, setBoundary] = useState<Element | null>(null)
  // Must keep its identity: React calls a changed ref callback with null and then with the
  // element, so an inline one would set the boundary back and forth and render again and again.
  // Without an ancestor of that id the boundary stays null.
  const findBoundary = useCallback(
    (icon: Element | null) => setBoundary(icon?.closest('#asset-library-content') ?? null),
    [],
  )
  // Lives here and not in PropertyView, so that onClose can clear it and the next opening begins
  // with the list.
  const [colorPath, setColorPath] = useState<string>()
  // An asset without properties gives an empty list, for which the popover opens with its focus
  // trap switched off.
  const properties = asset.payload?.properties ?? []
  return (
    <Popover
      boundary={{ element: boundary, padding: 4 }}
      doubleOffset
      noContentPadding
      disableFocusTrap={properties.length === 0}
      className={classNames(styles.block, scale === 'modern' && styles.modern)}
      onClose={() => setColorPath(undefined)}
    >
      {(trigger) => (
        <Button
          {...trigger}
          variant="plain"
          name="property-popover"
          aria-label={t('component.propertyPopover.header')}
          className={styles.trigger}
        >
          <span ref={findBoundary} className={styles.iconBackground}>
            <Icon icon="@zelvan/Settings" />
          </span>
        </Button>
      )}
      {({ closePopover }) => (
        <PropertyView
          asset={asset}
          properties={properties}
          colorPath={colorPath}
          editColor={setColorPath}
          close={closePopover}
        />
      )}
    </Popover>
  )
}

interface PropertyViewProps {
  readonly asset: ResultAsset
  readonly properties: readonly AssetProperty[]
  /** The property whose colour is being chosen, in place of the list. */
  readonly colorPath: string | undefined
  /**
   * Gets undefined from the back button, which brings the list back.
   */
  readonly editColor: (path: string | undefined) => void
  readonly close: () => void
}

function PropertyView({ asset, properties, colorPath, editColor, close }: PropertyViewProps) {
  const t = useTranslate()
  const { apply, tell } = useAssetProperties(asset)
  // Applies the defaults side by side and tells once after all of them are done, so that the whole
  // reset is one undo step. If one is rejected, nothing is told.
  const reset = async () => {
    const changed = properties.filter(({ value, defaultValue }) => value !== defaultValue)
    await Promise.all(changed.map((property) => apply(property, property.defaultValue)))
    tell('action.property.reset')
  }
  // Shared by the tooltip and the button, which shows just an icon and needs the words for screen
  // readers.
  const closeLabel = t('common.close')
  return (
    <>
      <header className={styles.header}>
        {colorPath !== undefined && (
          <Button
            variant="plain"
            name="property-popover-view-back"
            icon="@zelvan/ChevronLeft"
            aria-label={t('common.back')}
            onClick={() => editColor(undefined)}
          />
        )}
        <EditorHeading level={2} className={styles.heading}>
          {colorPath === undefined ? t('component.propertyPopover.header') : t(propertyLabelKey(colorPath))}
        </EditorHeading>
        <span className={styles.actions}>
          {colorPath === undefined && (
            <Button
              variant="plain"
              name="reset-properties"
              icon="@zelvan/Reset"
              isDisabled={properties.every(({ value, defaultValue }) => dequal(value, defaultValue))}
              onClick={reset}
            >
              {t('common.reset')}
            </Button>
          )}
          <Tooltip label={closeLabel}>
            <Button
              variant="plain"
              name="close-property-popover"
              icon="@zelvan/Cross"
              aria-label={closeLabel}
              onClick={close}
            />
          </Tooltip>
        </span>
      </header>
      <div className={styles.content}>
        {colorPath === undefined ? (
          properties.map((property) => (
            <AssetPropertyControl key={property.property} asset={asset} property={property} editColor={editColor} />
          ))
        ) : (
          <AssetColorEditor asset={asset} path={colorPath} />
        )}
      </div>
    </>
  )
}
