/*
 * Shows a button that opens a popover about one asset: its name, credits, tags and license, and a
 * way to delete it. The popover appears only when the entry allows removal or a license is found.
 * AssetCredits draws the authorship, AssetLicenseLine the terms, and deletion is handed to the
 * editor's actions.
 */
import type { AssetAttribution, ResultAsset } from 'editor-kit/module'
import { Button, ExternalLink, Icon, Popover, Separator, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { EditorHeading } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import type { LibraryEntry } from '../navigation/LibraryEntry'
import styles from './AssetContextPopover.module.css'
import { AssetCredits } from './AssetCredits'

interface AssetContextPopoverProps {
  readonly asset: ResultAsset
  readonly entry: LibraryEntry
  /**
   * Used to ask whether the asset may be removed, to look up the source's license and credits, and
   * to tell the delete action where the asset lives.
   */
  readonly sourceId: string
  readonly className?: string
}

/** Whose an asset is, under which terms, and the way to be rid of it. Nothing where there is nothing to tell. */
export function AssetContextPopover({ asset, entry, sourceId, className }: AssetContextPopoverProps) {
  const { engine, actions } = useEditorSDK()
  const t = useTranslate()
  // An entry may answer per source or with one value for all, so a function is called with the
  // source and a plain value is taken as it is.
  const mayRemove = typeof entry.canRemove === 'function' ? entry.canRemove(sourceId) : entry.canRemove
  // The asset's own license wins; the source's is only a fallback for null or undefined.
  const license = asset.license ?? engine.asset.getLicense(sourceId)
  // This return has to stay below the hooks, which React needs in the same order on each render.
  if (!mayRemove && !license) return null
  const isReachable = mayRemove || Boolean(asset.credits?.url || license?.url)
  // Serves as tooltip and as accessible name, since the button shows only an icon.
  const label = t('input.options.description')
  return (
    <Popover disableFocusTrap={!isReachable} placement="bottom-end">
      {(trigger, { isOpen }) => (
        <span className={className}>
          <Tooltip label={label} paused={isOpen}>
            <Button
              {...trigger}
              variant="plain"
              name="credicts-screen"
              icon="@zelvan/MoreOptionsHorizontal"
              aria-label={label}
            />
          </Tooltip>
        </span>
      )}
      {({ closePopover }) => (
        <div className={styles.block}>
          <EditorHeading level={3} typographySize="large" multiline>
            {asset.label ?? String(asset.meta?.filename ?? asset.id)}
          </EditorHeading>
          <AssetCredits asset={asset} sourceCredits={engine.asset.getCredits(sourceId)} />
          {asset.tags && asset.tags.length > 0 && (
            <ul className={styles.tags}>
              {asset.tags.map((tag) => (
                <li key={tag}>{tag}</li>
              ))}
            </ul>
          )}
          {license && <AssetLicenseLine asset={asset} license={license} />}
          {mayRemove && (
            <>
              <Separator />
              <Button
                variant="plain"
                color="danger"
                name="remove-asset-button"
                icon="@zelvan/TrashBin"
                onClick={() => {
                  // The popover closes before the deletion starts, so that it doesn't stay open on
                  // an asset that is going away.
                  closePopover()
                  actions.run('asset.delete', { sourceId, asset })
                }}
              >
                {t('common.delete')}
              </Button>
            </>
          )}
        </div>
      )}
    </Popover>
  )
}

/**
 * The name stands as plain text and only the icon is a link. The campaign parameters are the
 * asset's, even when the license came from its source.
 */
const AssetLicenseLine = ({ asset, license }: { readonly asset: ResultAsset; readonly license: AssetAttribution }) => (
  <p className={styles.license}>
    {license.name}
    {license.url && (
      <ExternalLink url={license.url} utm={asset.utm}>
        <Icon icon="@zelvan/Info" />
      </ExternalLink>
    )}
  </p>
)
