/*
 * Shows the logo used on the current scheme, offers a choice of logo for each scheme once there
 * are several, and sets the size of the shown one. The helpers of the document decide which logo a
 * scheme uses and whether it can be read there; the components here only draw that and send edits.
 * Logos are compared by identity, so these helpers have to hand back the very objects in the
 * canvas's list.
 */
import type { StyleLogo } from 'renderer/bridge'
import { IkHeader, IkIcon, IkMenuButton, IkRow, IkSection, IkStepper } from 'renderer/inspector-kit'
import { brandFileUrl } from 'renderer/rules'
import { LogoFit } from '../canvas/logo/Logomark'
import {
  logoForScheme,
  logoInScheme,
  logoKindLabels,
  logoName,
  logoReadableOn,
  logoSize,
  schemeColors,
  schemeIds,
} from '../document'
import type { InspectorInputs } from './frame/InspectorInputs'
import { KitInspector } from './frame/StyleInspectorPanel'

/** Which logo stands on which ground, and how large the shown one is. */
export function LogoInspector(inputs: InspectorInputs) {
  const { canvas, scheme, busy, onSelect, onEdit, onOpenCard } = inputs
  // Sorted by file name, so the buttons keep their places whatever the order in the document.
  // `toSorted` makes a copy, which leaves the canvas unchanged.
  const logos = canvas.logo.logos.toSorted((a, b) => a.file.localeCompare(b.file))
  // Undefined when no logo stands on this scheme; the preview and the size then go away. The size
  // edit names the logo's file and no scheme, so it isn't bound to the scheme shown.
  const current = logoForScheme(canvas, scheme)
  return (
    <KitInspector label={`Logo: ${current ? logoName(current) : 'none'}`} className="style-logo-inspector">
      <IkHeader title="Logo" onClose={() => onSelect(null)} />
      {current && <ShownLogo {...inputs} logo={current} />}
      {logos.length > 1 && schemeIds(canvas).map((id) => <LogoChoice key={id} {...inputs} scheme={id} logos={logos} />)}
      <div className="style-inspector-foot">
        {logos.length === 1 && (
          <p className="style-inspector-note">
            The style's only logo. Add a version for another background in the Logo card.
          </p>
        )}
        {current && (
          <IkRow label="Size">
            <IkStepper
              label="Size"
              value={logoSize(current)}
              step={0.1}
              min={0.5}
              max={10}
              unit="× body"
              disabled={busy}
              onCommit={(size) => onEdit({ op: 'logoEntry', file: current.file, size })}
            />
          </IkRow>
        )}
        <IkMenuButton label="Logo details" onClick={() => onOpenCard('logo')}>
          Logo details
        </IkMenuButton>
      </div>
    </KitInspector>
  )
}

/** What a logo is seen on in a scheme. */
function groundOf(canvas: InspectorInputs['canvas'], logo: StyleLogo, scheme: string) {
  // The logo's own plate covers the scheme's background where it has one. Black stands in only
  // when the scheme has no foreground.
  const { background, foreground = '#000000' } = schemeColors(canvas, scheme)
  return { background: logoInScheme(canvas, logo, scheme).plate ?? background, color: foreground }
}

type LogoInputs = Pick<InspectorInputs, 'kitId' | 'canvas' | 'scheme' | 'busy' | 'onEdit'>

/**
 * The kind is left out when the name already says the same, so that it isn't read twice.
 */
function ShownLogo({ kitId, canvas, scheme, logo }: LogoInputs & { readonly logo: StyleLogo }) {
  const name = logoName(logo)
  return (
    <>
      <div className="style-logo-now-stage" style={groundOf(canvas, logo, scheme)}>
        <LogoFit src={brandFileUrl(kitId, logo.file)} logo={logo} color={logoInScheme(canvas, logo, scheme).ink} />
      </div>
      <p className="style-logo-now">
        <b title={name}>{name}</b>
        {logoKindLabels[logo.kind] !== name && <span>{logoKindLabels[logo.kind]}</span>}
        {logo.generated && (
          <span className="style-generated-chip" title="A proposal made in this conversation, not found in a source.">
            Generated
          </span>
        )}
        <span>Shown on {scheme}</span>
      </p>
    </>
  )
}

/** The logo for one scheme, out of those that can be read on it. */
function LogoChoice(props: LogoInputs & { readonly logos: readonly StyleLogo[] }) {
  const { kitId, canvas, scheme, busy, onEdit, logos } = props
  const used = logoForScheme(canvas, scheme)
  const readable = logos.filter((logo) => logoReadableOn(logo, scheme))
  // The logo in use stays on offer even if it is hard to read, or no button would be pressed. Of
  // A, B and C with only B and C readable, all three show while A is in use, but just B and C
  // while B is. With none readable all are offered, as an empty row would leave no choice.
  const candidates = readable.length ? logos.filter((logo) => logo === used || readable.includes(logo)) : logos
  // The first scheme also decides the primary logo: a choice made there sends `primary`, one made
  // for another scheme leaves it out.
  const isFirst = scheme === schemeIds(canvas)[0]
  return (
    <IkSection title={`Use on ${scheme}`}>
      <div className="style-logo-choices">
        {candidates.map((logo) => (
          <button
            key={logo.file}
            type="button"
            style={groundOf(canvas, logo, scheme)}
            aria-label={`Use ${logoName(logo)} on ${scheme}`}
            aria-pressed={logo === used}
            title={logoName(logo)}
            disabled={busy}
            onClick={() => {
              // The pressed button stays clickable but sends nothing, as the edit would set what
              // is already there.
              if (logo === used) return
              onEdit({ op: 'logo', background: scheme, file: logo.file, ...(isFirst && { primary: true }) })
            }}
          >
            <LogoFit src={brandFileUrl(kitId, logo.file)} logo={logo} color={logoInScheme(canvas, logo, scheme).ink} />
            {logo === used && <IkIcon name="Check" />}
          </button>
        ))}
      </div>
      {used && !readable.includes(used) && (
        <p className="style-inspector-note" role="status">
          {readable.length
            ? `Hard to see on ${scheme}.`
            : `No logo of the style can be read on ${scheme}. Add a version for this background in the Logo card.`}
        </p>
      )}
    </IkSection>
  )
}
