/*
 * Draws one requested typeface as a row: a head line, notes on its state, the buttons that fit it,
 * and question boxes for a download, a mismatching upload and a search result. The row keeps no
 * state of its own. A press leaves through onAction or onConfirming, and the row changes once its
 * owner passes new properties. The openness of the request and the variant decide together which
 * buttons appear; FontHead writes the first line, and the local action helper builds the buttons.
 */
import type { ReactNode } from 'react'
import type { FontRequest, StyleFontRequest, StyleFontResult } from 'renderer/bridge'
import { FontName } from './FontName'
import type { FontPreview } from './fontPreview'
import { gapText, isOpenRequest, searchText, stateLabels } from './fontTexts'

interface FontRequestRowProps {
  readonly font: FontRequest
  /**
   * The bar head already runs on into gapText, while the panel head lists uses and state. That is
   * why the panel prints the gap of an uploaded family in a paragraph of its own.
   */
  readonly variant: 'bar' | 'panel'
  /**
   * Disables every button of the row, Cancel included. The busy flag changes labels only, so a
   * running action blocks further presses only if the owner sets this too.
   */
  readonly inactive: boolean
  /** An action of this family runs. */
  readonly busy: boolean
  /** What the last search for it came to. */
  readonly found?: StyleFontResult
  /**
   * Has an effect only while the request is open and names a download source; otherwise true shows
   * nothing.
   */
  readonly confirming: boolean
  readonly onConfirming: (wanted: boolean) => void
  /**
   * The family sent is the row's own, even where the button names another. If a file of B was
   * uploaded for A, useUpload carries A, and the receiver has to know which upload belongs to it.
   */
  readonly onAction: (request: StyleFontRequest) => void
  readonly preview: FontPreview
}

/** One typeface: how it stands, and the ways to get it. */
export function FontRequestRow(properties: FontRequestRowProps) {
  const { font, variant, inactive, busy, found, confirming, onConfirming, onAction, preview } = properties
  const { family, state, match, download, upload } = font
  // Open covers 'missing' and 'match'. In state 'match' the bar drops the match and search
  // buttons, while the panel keeps them: there the match button is pressed and sends use: false,
  // which takes the match back.
  const isOpen = isOpenRequest(font)
  // The bar is about what the person sees amiss: a family shown in its match is settled there.
  const needsChoice = variant === 'bar' ? state === 'missing' : isOpen

  // Called as a function, not used as a component: a component defined in here would be a new type
  // on each render, and its buttons would be remounted and lose focus. Without a pressed value
  // aria-pressed is left out, so plain buttons are not announced as toggles.
  const action = (label: string, content: ReactNode, onClick: () => void, pressed?: boolean) => (
    <button
      type="button"
      className="ik-button ik-text-button"
      aria-label={label}
      aria-pressed={pressed}
      disabled={inactive}
      onClick={onClick}
    >
      {content}
    </button>
  )

  // An uploaded family without weights lacks nothing and gets no action row. With weights it gets
  // the upload button alone, as does an installed one.
  return (
    <div className="style-font-request" data-state={state}>
      <FontHead font={font} variant={variant} />
      {variant === 'panel' && state === 'uploaded' && font.weights && (
        <p>
          {family} {gapText(font)}
        </p>
      )}
      {state === 'installed' && <p>{installedText(font)}</p>}
      {(state !== 'uploaded' || font.weights) && (
        <div className="style-font-actions">
          {action(`Upload font files for ${family}`, 'Upload font files', () => onAction({ action: 'upload', family }))}
          {needsChoice &&
            match &&
            action(
              `Use closest match ${match} for ${family}`,
              <span>
                Use closest match <FontName family={match} preview={preview} />
              </span>,
              () => onAction({ action: 'match', family, use: state !== 'match' }),
              state === 'match',
            )}
          {needsChoice &&
            action(`Search my computer for ${family}`, busy ? 'Searching…' : 'Search my computer', () =>
              onAction({ action: 'search', family }),
            )}
          {isOpen &&
            download &&
            action(`I have a licence for ${family}`, 'I have a licence', () => onConfirming(!confirming), confirming)}
        </div>
      )}
      {isOpen && download && confirming && (
        <div className="style-font-question">
          <p>
            Download {family} from {download}? Only if you hold a licence to use it on this computer.
          </p>
          {action(`Download ${family} from ${download}`, busy ? 'Downloading…' : 'Download', () =>
            onAction({ action: 'download', family }),
          )}
          {action(`Don't download ${family}`, 'Cancel', () => onConfirming(false))}
        </div>
      )}
      {upload && (
        <div className="style-font-question">
          <p>
            {upload.file} is {upload.family}, not {family}.
          </p>
          {action(
            `Use ${upload.family} instead of ${family}`,
            <span>
              Use <FontName family={upload.family} preview={preview} /> instead
            </span>,
            () => onAction({ action: 'useUpload', family }),
          )}
          {action(`Remove ${upload.file}`, 'Remove', () => onAction({ action: 'removeUpload', family }))}
        </div>
      )}
      {isOpen && found && (
        <div className="style-font-question" role="status">
          <p>{searchText(family, found)}</p>
          {found.result === 'installed' &&
            action(`Use the installed ${found.family}`, 'Use it', () => onAction({ action: 'useInstalled', family }))}
          {found.result === 'file' &&
            action(`Add ${found.file}`, 'Add it', () => onAction({ action: 'addFound', family }))}
        </div>
      )}
    </div>
  )
}

function FontHead({ font, variant }: Pick<FontRequestRowProps, 'font' | 'variant'>) {
  if (variant === 'bar')
    return (
      <p>
        <strong>
          {font.family}
          {isOpenRequest(font) && '*'}
        </strong>{' '}
        {gapText(font)}
      </p>
    )
  // The filter drops absent or empty uses, so no separator is left over: uses 'a' and 'b' in state
  // 'missing' give "a, b · not available", no uses give just "not available".
  return (
    <p>
      <strong>{font.family}</strong>{' '}
      <span className="style-font-roles">
        {[font.usedFor?.join(', '), stateLabels[font.state]].filter(Boolean).join(' · ')}
      </span>
    </p>
  )
}

const installedText = ({ designs }: FontRequest): string =>
  designs
    ? 'Used from this computer, not copied into the style. Designs can use it on this computer only.'
    : "Shown here from this computer, not copied into the style. Designs can't load it from its installed file: they use the closest match."
