import type { StyleLogo } from 'renderer/bridge'
import { IkHeader, IkIcon, IkMenuButton, IkRow, IkSection, IkStepper } from 'renderer/inspector-kit'
import { brandFileUrl } from 'renderer/rules'
import { LogoFit } from '../canvas/logo/Logomark'
import { logoForScheme, logoKindLabels, logoName, logoReadableOn, logoSize, schemeColors, schemeIds } from '../document'
import type { InspectorInputs } from './frame/InspectorInputs'
import { KitInspector } from './frame/StyleInspectorPanel'

/** Which logo stands on which ground, and how large the shown one is. */
export function LogoInspector(inputs: InspectorInputs) {
  const { kitId, canvas, busy, onSelect, onEdit, onOpenCard } = inputs
  const schemes = schemeIds(canvas)
  const scheme = schemes.includes(inputs.scheme) ? inputs.scheme : schemes[0]!
  const logos = canvas.logo.logos.toSorted((a, b) => a.file.localeCompare(b.file))
  const current = logoForScheme(canvas, scheme)
  const name = current && logoName(current)
  const grounds = (id: string) => {
    const { background, foreground = '#000000' } = schemeColors(canvas, id)
    return { background, color: foreground }
  }
  const drawn = (logo: StyleLogo, id: string) => (
    <LogoFit src={brandFileUrl(kitId, logo.file)} logo={logo} color={grounds(id).color} />
  )

  return (
    <KitInspector label={`Logo: ${name ?? 'none'}`} className="style-logo-inspector">
      <IkHeader title="Logo" onClose={() => onSelect(null)} />
      {current && (
        <>
          <div className="style-logo-now-stage" style={grounds(scheme)}>
            {drawn(current, scheme)}
          </div>
          <p className="style-logo-now">
            <b title={name}>{name}</b>
            {logoKindLabels[current.kind] !== name && <span>{logoKindLabels[current.kind]}</span>}
            {current.generated && (
              <span
                className="style-generated-chip"
                title="A proposal made in this conversation, not found in a source."
              >
                Generated
              </span>
            )}
            <span>Shown on {scheme}</span>
          </p>
        </>
      )}
      {logos.length > 1 &&
        schemes.map((id) => {
          const used = logoForScheme(canvas, id)
          const readable = logos.filter((logo) => logoReadableOn(logo, id))
          const candidates = readable.length ? logos.filter((logo) => logo === used || readable.includes(logo)) : logos
          const use = (file: string) =>
            onEdit({ op: 'logo', background: id, file, ...(id === schemes[0] && { primary: true }) })
          return (
            <IkSection key={id} title={`Use on ${id}`}>
              <div className="style-logo-choices">
                {candidates.map((logo) => (
                  <button
                    key={logo.file}
                    type="button"
                    style={grounds(id)}
                    aria-label={`Use ${logoName(logo)} on ${id}`}
                    aria-pressed={logo === used}
                    title={logoName(logo)}
                    disabled={busy}
                    onClick={() => logo !== used && use(logo.file)}
                  >
                    {drawn(logo, id)}
                    {logo === used && <IkIcon name="Check" />}
                  </button>
                ))}
              </div>
              {used && !readable.includes(used) && (
                <p className="style-inspector-note" role="status">
                  {readable.length
                    ? `Hard to see on ${id}.`
                    : `No logo of the style can be read on ${id}. Add a version for this background in the Logo card.`}
                </p>
              )}
            </IkSection>
          )
        })}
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
