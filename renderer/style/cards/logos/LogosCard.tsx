/*
 * Lists the logos of a style, each with a stage to drag its measures on and rows for its facts, or
 * invites the first logo when there is none. The whole card takes dropped pictures. Adding and
 * replacing are left to callbacks, while all other changes go out as edits through `onEdit`. A
 * logo is identified by its `file` throughout, in edits as well as in React keys, so its place in
 * the list carries no meaning.
 */
import type { LogoKind, StyleLogo } from 'renderer/bridge'
import {
  IkField,
  IkIcon,
  IkIconButton,
  IkRow,
  IkSelect,
  IkStepper,
  IkSwitch,
  IkTextButton,
} from 'renderer/inspector-kit'
import { logoKindLabels, logoName, logoScheme, logoSize, schemeColors, schemeIds, styleFontFace } from '../../document'
import { DeleteButton } from '../../inspectors/frame/DeleteButton'
import { InlineTitle } from '../../inspectors/frame/fields'
import type { CardInputs } from '../CardInputs'
import { usePictureDrop } from '../usePictureDrop'
import { LogoStage } from './LogoStage'
import './logos-card.css'

interface LogosCardProps extends CardInputs {
  /**
   * Needed only without logos, where the name is set in the display face as a sample.
   */
  readonly styleName: string
  /** Without a path the person is asked for a file. */
  readonly onAddLogo: (path?: string) => void
  /**
   * Takes the file of the logo to be replaced, not the new one.
   */
  readonly onReplaceLogo: (file: string) => void
}

/**
 * `Object.entries` types its keys as plain strings, so the cast brings back `LogoKind`. The
 * options keep the order of the labels.
 */
const kinds = (Object.entries(logoKindLabels) as [LogoKind, string][]).map(([id, label]) => ({ id, label }))

/** All logos of a style, each with its room, its size and what it is for. */
export function LogosCard({ styleName, onAddLogo, onReplaceLogo, ...inputs }: LogosCardProps) {
  // The scheme of the card as a whole. `logoScheme` derives from it the one that a logo's stage
  // uses, passed after the spread so that it overrides this one.
  const { canvas, scheme, busy } = inputs
  const { isDragging, drops } = usePictureDrop(onAddLogo)
  // The length of this list decides the layout: none shows the invitation, one a single entry, and
  // from two on the list gets the class for tiles.
  const { logos } = canvas.logo
  return (
    <div className={`style-logo-card${isDragging ? ' is-dragging' : ''}`} {...drops}>
      <div className="style-card-toolbar ik">
        <span>
          Logos <b className="style-count">{logos.length}</b>
        </span>
        {logos.length > 0 && (
          <IkTextButton icon="Plus" disabled={busy} onClick={() => onAddLogo()}>
            Add logo
          </IkTextButton>
        )}
      </div>
      {logos.length > 0 ? (
        <>
          <ol className={`style-logo-list${logos.length > 1 ? ' is-tiles' : ''}`}>
            {logos.map((logo) => (
              <li key={logo.file} className="style-logo-item">
                <LogoStage {...inputs} logo={logo} scheme={logoScheme(canvas, logo, scheme)} />
                <LogoFacts {...inputs} logo={logo} onReplace={() => onReplaceLogo(logo.file)} />
              </li>
            ))}
          </ol>
          <button type="button" className="style-logo-add" disabled={busy} onClick={() => onAddLogo()}>
            <IkIcon name="Upload" />
            <span>
              <b>Add another logo</b> Symbol, monogram, lockups: drop them anywhere on this card.
            </span>
          </button>
        </>
      ) : (
        <NoLogos {...inputs} styleName={styleName} onAdd={() => onAddLogo()} />
      )}
    </div>
  )
}

interface LogoFactsProps extends CardInputs {
  readonly logo: StyleLogo
  /**
   * Already bound to this logo by the card, so the button needs no knowledge of the file.
   */
  readonly onReplace: () => void
}

/**
 * Name, kind, sizes, usage and the single-colour switch all go through `entry`; making a logo
 * primary and removing it are operations of their own. The primary logo shows a label instead of
 * the button, so the way to change it is to promote another.
 */
function LogoFacts({ logo, busy, onEdit, onReplace }: LogoFactsProps) {
  // Some of these may be unset. The rows then show "Not set", a minimum size of 1 or an empty
  // text, but that is display alone: nothing is written until a control reports a change.
  const { file, primary, kind, minSize, usage, mono } = logo
  // The derived name is used in the title and in the labels of the buttons, so they agree.
  // Committing the title stores it as the logo's own `name`.
  const name = logoName(logo)
  // Each control passes just the field it changes, so an edit never carries along values of the
  // other rows. Committing 2.5 in the Size row sends the operation, the file and `size: 2.5`.
  const entry = (
    fields: Partial<Pick<StyleLogo, 'name' | 'kind' | 'usage' | 'mono'>> & { size?: number; minSize?: number },
  ) => onEdit({ op: 'logoEntry', file, ...fields })
  return (
    <div className="style-logo-body ik">
      <div className="style-logo-head">
        <InlineTitle label="Logo name" value={name} disabled={busy} onCommit={(text) => entry({ name: text })} />
        {primary ? (
          <span className="style-logo-primary">Primary</span>
        ) : (
          <IkTextButton disabled={busy} onClick={() => onEdit({ op: 'logoPrimary', file })}>
            Make primary
          </IkTextButton>
        )}
        <IkIconButton label={`Replace ${name}`} title="Replace file" disabled={busy} onClick={onReplace}>
          <IkIcon name="Replace" />
        </IkIconButton>
        <DeleteButton
          label={`Remove ${name}`}
          title="Remove logo"
          disabled={busy}
          onClick={() => onEdit({ op: 'logoRemove', file })}
        />
      </div>
      <div className="style-logo-rows">
        <IkRow label="Kind">
          <IkSelect
            label="Kind"
            value={kind ?? null}
            options={kinds}
            placeholder="Not set"
            disabled={busy}
            onChange={(next) => entry({ kind: next })}
          />
        </IkRow>
        <IkRow label="Size">
          <IkStepper
            label="Size"
            value={logoSize(logo)}
            step={0.1}
            min={0.5}
            max={10}
            unit="× body"
            disabled={busy}
            onCommit={(size) => entry({ size })}
          />
        </IkRow>
        <IkRow label="Min size">
          <IkStepper
            label="Min size"
            value={minSize ?? 1}
            step={0.1}
            min={0.3}
            max={6}
            unit="× body"
            disabled={busy}
            onCommit={(next) => entry({ minSize: next })}
          />
        </IkRow>
        <IkRow label="Use for">
          <IkField
            label="Use for"
            value={usage ?? ''}
            placeholder="Headers, social avatars"
            allowEmpty
            maxLength={1000}
            disabled={busy}
            onCommit={(text) => entry({ usage: text })}
          />
        </IkRow>
        <IkRow label="Single color">
          <IkSwitch label="Single color" checked={mono} disabled={busy} onChange={(on) => entry({ mono: on })} />
        </IkRow>
      </div>
    </div>
  )
}

interface NoLogosProps extends CardInputs {
  readonly styleName: string
  /**
   * Handed straight to the button as its click handler, so it receives the event. The card passes
   * a wrapper that ignores it; `onAddLogo` itself would take the event for a path.
   */
  readonly onAdd: () => void
}

function NoLogos({ kitId, canvas, busy, styleName, onAdd }: NoLogosProps) {
  // Stringifying puts the face name in quotes and escapes any inside it, so that a name with
  // spaces stays one entry of the CSS font list.
  const fontFamily = `${JSON.stringify(styleFontFace(kitId, 'display'))}, sans-serif`
  return (
    <>
      <button type="button" className="style-logo-drop" disabled={busy} onClick={onAdd}>
        <IkIcon name="Upload" size={20} />
        <b>Drop your logos here</b>
        <span>
          Wordmark, symbol, monogram, lockups: add as many as the style has. SVG works best. You can also ask for them
          in the chat. Until then, designs fall back to the name set in the display face, as below.
        </span>
      </button>
      <div className="style-logo-tiles">
        {schemeIds(canvas).map((scheme) => {
          // Looked up for each scheme of the canvas, not for the card's current one, so the name
          // can be judged on every ground side by side.
          const { background, foreground, muted } = schemeColors(canvas, scheme)
          return (
            <div key={scheme} style={{ background, color: foreground }}>
              <b style={{ fontFamily }}>{styleName}</b>
              <small style={{ color: muted }}>On {scheme}</small>
            </div>
          )
        })}
      </div>
    </>
  )
}
