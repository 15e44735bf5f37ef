/*
 * Shows one graphic of the style, with its files or gradient strip, and turns each change of a
 * control into an edit. It holds no state of its own: values come from the canvas, and a change
 * shows once the canvas passed in has it. Which controls appear depends on the kind: a gradient
 * has no choice of kind, and only a texture has a layout.
 */
import type { StyleGraphic } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import { PatternLayoutSwitch } from '../canvas/pattern/PatternLayoutSwitch'
import { DeleteButton } from './frame/DeleteButton'
import { StyleField } from './frame/fields'
import type { InspectorInputs } from './frame/InspectorInputs'
import { StyleInspectorPanel } from './frame/StyleInspectorPanel'
import { gradientCss, graphicKindLabels } from './graphics/graphicLook'

/**
 * A gradient is left out because it is drawn from its stops and gets a strip in place of this
 * choice, so no other kind can be turned into one here. The cast is needed as `Object.keys` gives
 * plain strings.
 */
const drawnKinds = (Object.keys(graphicKindLabels) as StyleGraphic['kind'][]).filter((kind) => kind !== 'gradient')

/**
 * Successive edits of the kind share a merge key, and so do those of the layout, so only the
 * latest counts. Edits of the uses get no key, since they are typed text.
 */
export function GraphicInspector({ index, ...inputs }: InspectorInputs & { readonly index: number }) {
  const { kitId, canvas, busy, onSelect, onEdit } = inputs
  // Matched by the graphic's own `index`, which the edits send back too, not by its position in
  // the array.
  const graphic = canvas.graphics.find((candidate) => candidate.index === index)
  // The selection can outlive its graphic, for example once a removal shows on the canvas.
  if (!graphic) return null
  const { kind, name, files, fit, uses, source, found } = graphic
  return (
    <StyleInspectorPanel kind={graphicKindLabels[kind]} title={name} onDone={() => onSelect(null)}>
      {files.length > 0 && (
        <div className="style-graphic-files">
          {files.map((file) => (
            <img key={file} src={brandFileUrl(kitId, file)} alt="" />
          ))}
        </div>
      )}
      {kind === 'gradient' ? (
        <div className="style-graphic-strip" role="img" aria-label={name} style={gradientCss(graphic)} />
      ) : (
        <label className="style-field">
          <span>Kind</span>
          <select
            value={kind}
            disabled={busy}
            onChange={({ target }) => onEdit({ op: 'graphic', index, kind: target.value as typeof kind })}
          >
            {drawnKinds.map((id) => (
              <option key={id} value={id}>
                {graphicKindLabels[id]}
              </option>
            ))}
          </select>
        </label>
      )}
      {kind === 'texture' && (
        <div className="style-field">
          <span>Layout</span>
          <PatternLayoutSwitch
            name={name}
            value={fit ?? 'repeat'}
            disabled={busy}
            onChange={(next) => onEdit({ op: 'graphic', index, fit: next })}
          />
        </div>
      )}
      <StyleField
        label="Uses"
        value={uses.join('\n')}
        multiline
        disabled={busy}
        onCommit={(text) => onEdit({ op: 'graphic', index, uses: text.split('\n') })}
      />
      <p className="style-found">
        Found: {source}
        {found != null && ` · ${found} times`}
      </p>
      <DeleteButton
        className="style-remove"
        disabled={busy}
        onClick={() => {
          // The selection is cleared along with the removal, so that the panel doesn't stay open
          // on an index whose graphic is going.
          onEdit({ op: 'graphicRemove', index })
          onSelect(null)
        }}
      >
        Remove
      </DeleteButton>
    </StyleInspectorPanel>
  )
}
