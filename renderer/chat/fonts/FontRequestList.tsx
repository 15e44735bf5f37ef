/*
 * Shows a row for each requested typeface and sends what the person decides to onAction. Buttons
 * and drops meet in one queue, so requests run one after the other, and useSubmission supplies the
 * sending state and the error. What a search found, and which family's download is being
 * confirmed, are kept here and passed down to the rows. The fonts themselves come from the caller,
 * so a resolved request shows once new fonts are passed in.
 */
import { classNames } from 'basics/react'
import { useState } from 'react'
import { type FontRequest, filePaths, type StyleFontRequest, type StyleFontResult } from 'renderer/bridge'
import { IkIcon } from 'renderer/inspector-kit'
import { inOrder } from 'renderer/interface'
import { isFontFile } from 'renderer/rules'
import { takingFiles, useDropArea } from '../attachments/fileDrops'
import { useSubmission } from '../cards/useSubmission'
import { FontRequestRow } from './FontRequestRow'
import { type FontPreview, fontPreview } from './fontPreview'
import { isOpenRequest } from './fontTexts'
import './fonts.css'

interface FontRequestListProps {
  readonly fonts: readonly FontRequest[]
  /** A bar under the style canvas, which tells only what is amiss, or the panel with everything. */
  readonly variant: 'bar' | 'panel'
  readonly disabled?: boolean
  /**
   * Left out, the list is for reading: buttons are inactive and drops are not taken.
   */
  readonly onAction?: (request: StyleFontRequest) => Promise<StyleFontResult | null | undefined>
  readonly preview?: FontPreview
}

/** The typefaces that a style asks for, each with what the person can do about it. */
export function FontRequestList({ fonts, variant, disabled, onAction, preview = fontPreview }: FontRequestListProps) {
  const { sending, error, submit } = useSubmission('That did not work.')
  // Not reset when a request ends, so it means something only together with sending, and the rows
  // get both combined.
  const [busyFamily, setBusyFamily] = useState<string | null>(null)
  // Finds are kept by family, so searching for one leaves what was found for another.
  const [found, setFound] = useState<Readonly<Record<string, StyleFontResult | undefined>>>({})
  const [confirming, setConfirming] = useState<string | null>(null)
  // As an initializer inOrder runs once, so this list keeps a single queue across draws. A new
  // queue for each draw would let requests overlap.
  const [inTurn] = useState(inOrder)
  const locked = !!disabled || !onAction
  // Buttons also rest while a request is under way. Drops look at locked alone, because the queue
  // can hold them until their turn.
  const inactive = locked || sending

  const act = async (request: StyleFontRequest) => {
    if (locked) return
    await submit(async () => {
      // A drop has no family and a match for everything has null, so in both cases no single row
      // is marked as busy.
      setBusyFamily('family' in request ? request.family : null)
      const result = await onAction(request)
      // These two may concern several families or none by name, so there is no one find to update.
      if (request.action === 'match' || request.action === 'drop') return
      // Stores what a search found and clears it otherwise. After a search Canela has its
      // installed family; using it, or searching again in vain, sets the entry to undefined and
      // the offer goes.
      setFound((known) => ({ ...known, [request.family]: (request.action === 'search' && result) || undefined }))
    })
    // The confirmation holds for one download, so another one has to be confirmed anew.
    if (request.action === 'download') setConfirming(null)
  }
  const run = (request: StyleFontRequest) => inTurn(() => act(request))

  const takeFonts = takingFiles((files) => {
    // Other files are left out without a message: of brief.pdf and Canela.WOFF2 the second is
    // sent, and a drop of brief.pdf alone does nothing.
    const paths = filePaths(files).filter((path) => isFontFile(path))
    if (paths.length > 0) void run({ action: 'drop', paths })
  })
  // Without handlers the area takes no drop, which is also the case when no typeface is asked for.
  const { isDragging, drops } = useDropArea(locked || !fonts.length ? {} : takeFonts)

  const open = fonts.filter(isOpenRequest)
  // Worth a button from two open requests on, and only if a match is still unused. With Canela
  // missing but matched by Fraunces, and Söhne already on Inter, it appears; once both use their
  // match, it goes.
  const offersMatches = open.length > 1 && open.some(({ match, state }) => match && state !== 'match')
  const classes = classNames('style-font-list', variant === 'bar' && 'style-font-bar', isDragging && 'is-dragging')
  return (
    <div className={classes} {...drops}>
      {fonts.map((font) => (
        <FontRequestRow
          key={font.family}
          font={font}
          variant={variant}
          inactive={inactive}
          busy={sending && busyFamily === font.family}
          found={found[font.family]}
          confirming={confirming === font.family}
          onConfirming={(wanted) => setConfirming(wanted ? font.family : null)}
          onAction={run}
          preview={preview}
        />
      ))}
      {variant === 'panel' && open.length > 0 && (
        // biome-ignore lint/a11y/useSemanticElements: no set of fields, a place to drop files
        <div className="style-logo-add style-fonts-drop" role="group" aria-label="Drop font files here">
          <IkIcon name="Upload" />
          Or drop .otf, .ttf or .woff2 files here.
        </div>
      )}
      {offersMatches && (
        <button
          type="button"
          className="ik-button ik-text-button"
          disabled={inactive}
          onClick={() => run({ action: 'match', family: null, use: true })}
        >
          Use closest match for {open.length === 2 ? 'both' : 'all'}
        </button>
      )}
      {error && (
        <p className="questionnaire-error" role="alert">
          {error}
        </p>
      )}
    </div>
  )
}
