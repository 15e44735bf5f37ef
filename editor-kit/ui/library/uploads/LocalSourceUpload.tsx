/*
 * Draws the library's two upload controls: a button for a section's heading and a card for a grid.
 * Both get their settings from useFileChooser(), which returns undefined when uploading isn't
 * possible, and then draw nothing. Chosen files go to onUpload together with the source and group
 * they are meant for.
 */
import { withConverted } from 'editor-kit/incoming'
import { Card, type CardProps, FileUpload, Icon, MasonryGrid } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { useUploadHandler } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import type { CSSProperties } from 'react'
import styles from './LocalSourceUpload.module.css'

/**
 * The source is required here though optional in the props: the hook builds the callback only once
 * it has one.
 */
export type UploadFiles = (
  files: readonly File[],
  place: { readonly sourceId: string; readonly group?: string },
) => unknown

interface LocalSourceUploadProps {
  readonly sourceId?: string
  readonly group?: string
  readonly onUpload?: UploadFiles
}

function useFileChooser({ sourceId, group, onUpload }: LocalSourceUploadProps) {
  const { asset } = useEditorEngine()
  // Called even without a source, because hooks have to run in the same order on every render; the
  // empty list stands in.
  const { uploadEnabled, uploadOptions } = useUploadHandler(sourceId ? asset.getSupportedMimeTypes(sourceId) : [])
  if (!uploadEnabled || !sourceId || !onUpload) return undefined
  // accept joins the types with commas, as a file input expects them, after withConverted() has
  // gone over the list. Without a list it stays undefined.
  return {
    name: 'Upload',
    multiple: true,
    accept: uploadOptions.supportedMimeTypes && withConverted(uploadOptions.supportedMimeTypes).join(','),
    onFileChanged: (files: readonly File[]) => onUpload(files, { sourceId, group }),
  }
}

/** The button in a section's heading that adds files to its source. */
export function LocalSourceSectionHeaderUpload(props: LocalSourceUploadProps) {
  const chooser = useFileChooser(props)
  const t = useTranslate()
  if (!chooser) return null
  return (
    <FileUpload {...chooser}>
      <Icon icon="@zelvan/Plus" />
      {t('component.library.addFile')}
    </FileUpload>
  )
}

interface LocalSourceGridUploadProps extends LocalSourceUploadProps {
  /**
   * Spread first on the card, so its id, label and click handler can't be replaced from here. The
   * plain button ignores them.
   */
  readonly cardProps?: Partial<CardProps>
  /** Its place among the cards; without one it is a button. */
  readonly masonryItemProps?: {
    readonly height: number
    readonly width: number
    readonly gap: number
    readonly style?: CSSProperties
  }
}

/** The same as the first card of a grid. */
export function LocalSourceGridUpload({ cardProps, masonryItemProps, ...props }: LocalSourceGridUploadProps) {
  const chooser = useFileChooser(props)
  const t = useTranslate()
  if (!chooser) return null
  // The button calls the hook again for itself; props no longer holds the two settings meant for
  // the card.
  if (!masonryItemProps) return <LocalSourceSectionHeaderUpload {...props} />
  const label = t('component.library.addFile')
  return (
    <MasonryGrid.Item {...masonryItemProps}>
      <FileUpload {...chooser}>
        {({ onClick, id }) => (
          <Card {...cardProps} id={id} aria-label={label} disableTooltip onClick={onClick}>
            <span className={styles.add}>
              <Icon icon="@zelvan/Plus" iconSize="large" />
              {label}
            </span>
          </Card>
        )}
      </FileUpload>
    </MasonryGrid.Item>
  )
}
