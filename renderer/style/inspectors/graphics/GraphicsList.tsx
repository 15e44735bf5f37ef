/*
 * Shows graphics as a grid of tiles, each with a preview in the given scheme and the settings that
 * suit its kind. Gradients and textures get the compact SurfaceTile, other kinds the ShapeTile,
 * and both draw their picture through GraphicStage. The tiles keep no values of their own: they
 * show what the graphic says, and changes leave through onEdit, so a new value appears only when
 * the graphic comes back with it.
 */
import type { CSSProperties } from 'react'
import type { StyleDocument, StyleEdit, StyleGraphic } from 'renderer/bridge'
import { IkRow, IkSelect, IkStepper, IkTag } from 'renderer/inspector-kit'
import { PatternLayoutSwitch, patternCss } from '../../canvas/pattern/PatternLayoutSwitch'
import { unitCalc } from '../../canvas/texts/detailCss'
import { schemeVariables } from '../../document'
import { useRelations } from '../../panel/relations'
import { DeleteButton } from '../frame/DeleteButton'
import { gradientCss, graphicColor, graphicFile, semanticRoleLabel, semanticRolesOf } from './graphicLook'
import './graphics.css'

interface GraphicsListProps {
  readonly kitId: string
  readonly canvas: StyleDocument
  readonly graphics: readonly StyleGraphic[]
  readonly scheme: string
  readonly busy: boolean
  readonly onEdit: (edit: StyleEdit) => void
}

interface TileProps extends Omit<GraphicsListProps, 'graphics'> {
  readonly graphic: StyleGraphic
  /**
   * Takes only the fields that change; the list adds the op and the graphic's index.
   */
  readonly edit: (fields: Omit<Extract<StyleEdit, { readonly op: 'graphic' }>, 'op' | 'index'>) => void
}

/** Graphics of a style as they look in a scheme, with what can be set about each. */
export function GraphicsList({ graphics, ...inputs }: GraphicsListProps) {
  return (
    <div className="style-graphics-grid">
      {graphics.map((graphic) => {
        const Tile = graphic.kind === 'gradient' || graphic.kind === 'texture' ? SurfaceTile : ShapeTile
        // The graphic's own index, not its place in this list, is what edits name. It is the React
        // key too, so it must be unique among the graphics shown.
        const { index } = graphic
        const edit: TileProps['edit'] = (fields) => inputs.onEdit({ op: 'graphic', index, ...fields })
        return <Tile key={index} {...inputs} graphic={graphic} edit={edit} />
      })}
    </div>
  )
}

/** What fills a surface: one row under its picture. */
function SurfaceTile(props: TileProps) {
  const { graphic, busy, edit } = props
  // The tooltip joins what is known: name "Dots", found 3 and use "cover" give "Dots · 3× in
  // source · cover". An unknown count drops out, while a count of 0 is still shown. An unset fit
  // counts as 'repeat', so the scale can be set then.
  const { kind, name, fit, uses, found } = graphic
  return (
    <div className="style-graphic-tile is-compact ik">
      <GraphicStage {...props} />
      <div className="style-graphic-meta">
        <h3 title={[name, found != null && `${found}× in source`, ...uses].filter(Boolean).join(' · ')}>{name}</h3>
        {kind === 'texture' && (
          <>
            <PatternLayoutSwitch
              name={name}
              value={fit ?? 'repeat'}
              compact
              disabled={busy}
              onChange={(next) => edit({ fit: next })}
            />
            <ColorChoice {...props} />
            {fit !== 'single' && (
              <span className="style-graphic-scale" title="Scale">
                <ScaleStepper {...props} />
              </span>
            )}
          </>
        )}
        <RemoveButton {...props} />
      </div>
    </div>
  )
}

/** What stands by itself or repeats: a tile with all its settings. */
function ShapeTile(props: TileProps) {
  const { graphic, busy, edit } = props
  // An unset size shows as 2.5, the fallback that GraphicStage draws with too; change both
  // together, or the number and the picture disagree.
  const { kind, name, found, source, uses, size } = graphic
  const relations = useRelations()
  return (
    <div className="style-graphic-tile ik">
      <GraphicStage {...props} />
      <div className="style-graphic-meta">
        <h3>{name}</h3>
        {found != null && <span title={`Found ${found} times in ${source}`}>{found}× in source</span>}
        {uses.length > 0 && (
          <span className="style-chips">
            {uses.map((use) => (
              <IkTag key={use}>{use}</IkTag>
            ))}
          </span>
        )}
      </div>
      <div className="style-graphic-settings">
        <IkRow label="Color">
          <ColorChoice {...props} />
        </IkRow>
        {kind === 'pattern' ? (
          <IkRow label="Scale">
            <ScaleStepper {...props} />
          </IkRow>
        ) : (
          <IkRow label="Size">
            <IkStepper
              label="Size"
              value={size ?? 2.5}
              step={0.1}
              min={0.5}
              max={20}
              unit={relations ? '× body' : undefined}
              disabled={busy}
              onCommit={(next) => edit({ size: next })}
            />
          </IkRow>
        )}
        <RemoveButton {...props} />
      </div>
    </div>
  )
}

/**
 * 'drawn' exists only within this select: a graphic without a colour role shows it, and picking it
 * sends null. The other options are the roles that the swatches have in this scheme.
 */
function ColorChoice({ canvas, scheme, busy, graphic: { name, colorRole }, edit }: TileProps) {
  return (
    <IkSelect
      label={`Color of ${name}`}
      value={colorRole ?? 'drawn'}
      options={[
        { id: 'drawn', label: 'As drawn' },
        ...semanticRolesOf(canvas, scheme).map((role) => ({ id: role, label: semanticRoleLabel(role) })),
      ]}
      disabled={busy}
      onChange={(role) => edit({ colorRole: role === 'drawn' ? null : role })}
    />
  )
}

/**
 * An unset scale shows as 1, which is also what the preview reckons with.
 */
const ScaleStepper = ({ busy, graphic: { scale }, edit }: TileProps) => (
  <IkStepper
    label="Scale"
    value={scale ?? 1}
    step={0.1}
    min={0.1}
    max={10}
    unit="×"
    disabled={busy}
    onCommit={(next) => edit({ scale: next })}
  />
)

/**
 * Removing is an op of its own, so this calls onEdit directly; the tile's `edit` can only send
 * 'graphic' edits.
 */
const RemoveButton = ({ busy, graphic: { name, index }, onEdit }: TileProps) => (
  <DeleteButton
    label={`Remove ${name}`}
    title="Remove"
    disabled={busy}
    onClick={() => onEdit({ op: 'graphicRemove', index })}
  />
)

/**
 * Patterns and free-standing graphics are drawn in one of two ways. With a colour, the file is
 * only a mask over a fill of that colour, so just its shape shows; without one, the file appears
 * as it is.
 */
function GraphicStage({ kitId, canvas, scheme, graphic }: TileProps) {
  const { kind, name, files, fit, scale, size } = graphic
  const color = graphicColor(canvas, graphic, scheme)
  const [first] = files
  const address = (file: string) => graphicFile(canvas, kitId, graphic, file, scheme)
  // Scale 1.5 gives 4 * 1.5 = 6, and an unset scale gives 4.
  const tile = unitCalc(4 * (scale ?? 1))
  // JSON.stringify quotes the address, so that brackets or spaces in it don't end the url() early.
  // `at` is the rest of the mask shorthand: position, size and repeat.
  const mask = (file: string, at: string) => `url(${JSON.stringify(address(file))}) ${at}`
  const surface = (style: CSSProperties) => (
    <div
      className="style-graphic-surface"
      role="img"
      aria-label={name}
      data-fit={kind === 'texture' ? (fit ?? 'repeat') : undefined}
      style={style}
    />
  )
  const content = () => {
    if (kind === 'gradient') return surface(gradientCss(graphic))
    if (kind === 'texture') return surface(patternCss(first && address(first), fit, tile))
    if (kind === 'pattern') {
      if (!first) return null
      // The mask names no repeat, and CSS then repeats it, so the pattern fills the surface in
      // tiles.
      return color
        ? surface({ background: color, mask: mask(first, `0 0 / ${tile}`) })
        : surface(patternCss(address(first), 'repeat', tile))
    }
    // The remaining kinds show up to six files side by side, each as high as the size. A masked
    // span has no width of its own, so it is made square and the drawing is fitted inside; an
    // image gets only its height and keeps its proportions.
    const height = unitCalc(size ?? 2.5)
    return files
      .slice(0, 6)
      .map((file) =>
        color ? (
          <span
            key={file}
            role="img"
            aria-label={name}
            style={{ width: height, height, background: color, mask: mask(file, 'center / contain no-repeat') }}
          />
        ) : (
          <img key={file} src={address(file)} alt="" style={{ height }} />
        ),
      )
  }
  // `--u` comes after the scheme's variables, so the stage's 13px holds even if they brought one.
  // The cast is needed because CSSProperties doesn't know custom properties.
  const style = { ...schemeVariables(canvas, scheme), '--u': '13px' } as CSSProperties
  return (
    <div className="style-graphic-stage" style={style}>
      {content()}
    </div>
  )
}
