import { classNames } from 'basics/react'
import { type CSSProperties, type ReactNode, useState } from 'react'
import type { NotesSection, StyleProgress, StyleSummary } from 'renderer/bridge'
import { StyleCanvas } from './canvas/StyleCanvas'
import { SectionCard } from './cards/SectionCard'
import { pairingsOf, shownScheme, uniqueId } from './document'
import { StyleInspector } from './inspectors/StyleInspector'
import { StyleBar } from './panel/bar/StyleBar'
import { ClassicView } from './panel/classic/ClassicView'
import { StyleDock } from './panel/dock/StyleDock'
import { openingTitle } from './panel/header/panelTexts'
import { StylePanelTop } from './panel/header/StylePanelTop'
import { useInspection } from './panel/navigation/useInspection'
import { usePanelFocus } from './panel/navigation/usePanelFocus'
import { useStyleNavigation } from './panel/navigation/useStyleNavigation'
import { relationsKey, useViewChoice } from './panel/navigation/useViewChoice'
import { OpeningStatus } from './panel/OpeningStatus'
import { isExtracting, stylePhase } from './panel/phase'
import { LogoPreviewContext, RelationsContext } from './panel/relations'
import { useLockNotices } from './panel/useLockNotices'
import { useStyleWork } from './panel/work/useStyleWork'
import './style-panel.css'

interface StylePanelProps {
  readonly summary: StyleSummary
  readonly progress: StyleProgress
  /** How many designs use the style. */
  readonly usage: string | null
  readonly onError: (message: string) => void
  readonly onDeleted: () => void
  readonly designId?: string
  readonly folders?: readonly string[]
  /** The person's answers are waited for. */
  readonly waiting?: boolean
}

/** One style beside its conversation: its sheet, and everything that can be changed about it. */
export function StylePanel(props: StylePanelProps) {
  const { summary, progress, usage, onError, onDeleted, designId, folders, waiting = false } = props
  const { id: styleId, pack } = summary
  const work = useStyleWork(summary, designId, onError)
  const { canvas, previews, busy, fonts, onEdit, onFontAction } = work

  const phase = stylePhase(progress, waiting)
  const isLocked = phase !== 'done'
  const isEditable = !isLocked && !pack && !!canvas
  const { isWaitNoted, noteWait, isArriving } = useLockNotices(isLocked)
  const [chosenScheme, setScheme] = useState('light')
  const scheme = shownScheme(canvas, chosenScheme)
  const [relations, setRelations] = useViewChoice(relationsKey, true)
  const navigation = useStyleNavigation({
    isEditable,
    isLocked,
    isReadOnly: !!pack,
    onSelect() {
      work.clearError()
      previews.clearSelected()
    },
    onRefuse: noteWait,
  })
  const { selection, card, openCard, isClassic, top } = navigation

  const addPairing = () => {
    const ids = pairingsOf(canvas).map(({ id }) => id)
    const id = uniqueId(ids, 'detail')
    onEdit({ op: 'pairingAdd', tier: 'detail', id })
    navigation.showOnSheet({ kind: 'pairing', id })
  }

  const cardOf = (section: NotesSection): ReactNode =>
    canvas && (
      <LogoPreviewContext value={previews.setLogo}>
        <SectionCard
          kitId={styleId}
          section={section}
          canvas={canvas}
          scheme={scheme}
          styleName={summary.name}
          busy={busy}
          fonts={fonts}
          onEdit={onEdit}
          onFontAction={onFontAction}
          {...work.files}
          onAddPairing={addPairing}
          onShow={navigation.showOnSheet}
        />
      </LogoPreviewContext>
    )
  const barIn = (mode: 'floating' | 'anchor') => (
    <StyleBar
      kitId={styleId}
      canvas={canvas}
      scheme={scheme}
      mode={mode}
      active={mode === 'anchor' ? navigation.sectionInView : card}
      disabled={!isEditable}
      classic={isClassic}
      onSelect={openCard}
      onClassicChange={navigation.changeView}
    />
  )
  const { isInspecting, isBarAside } = useInspection(navigation, {
    canvas: isEditable ? canvas : null,
    scheme,
    relations,
  })
  const panel = usePanelFocus(selection)
  return (
    <RelationsContext value={relations}>
      <div
        ref={panel}
        className={classNames(
          'style-panel',
          isClassic && 'is-classic',
          isInspecting && 'is-inspecting',
          isBarAside && 'is-bar-aside',
          isArriving && 'is-arriving',
        )}
        style={{ '--sp-top': `${top}px` } as CSSProperties}
        data-extracting={isExtracting(progress) || undefined}
        data-locked={isLocked || undefined}
        aria-busy={busy}
      >
        <StylePanelTop
          element={navigation.setHead}
          summary={summary}
          progress={progress}
          usage={usage}
          designId={designId}
          folders={folders}
          held={work.held}
          canvas={canvas}
          scheme={scheme}
          onScheme={setScheme}
          relations={relations}
          onRelations={setRelations}
          onError={onError}
          onDeleted={onDeleted}
        />
        <div className="style-panel-body" ref={navigation.setBody}>
          <div className="style-canvas-scroll" ref={navigation.setScroller}>
            {phase !== 'opening' && (
              <StyleCanvas
                kitId={styleId}
                canvas={previews.shown}
                follow={!isClassic}
                extracting={isExtracting(progress)}
                scheme={scheme}
                relations={relations}
                selection={isEditable ? selection : null}
                onSelect={navigation.select}
                onFontAction={isEditable ? onFontAction : undefined}
                onEdit={isEditable ? onEdit : undefined}
              />
            )}
            {isClassic && <ClassicView bar={barIn('anchor')} renderCard={cardOf} />}
          </div>
          {isInspecting && canvas && (
            <StyleInspector
              kitId={styleId}
              canvas={canvas}
              selection={selection}
              scheme={scheme}
              busy={busy}
              error={work.error}
              fonts={fonts}
              onSelect={navigation.reveal}
              onEdit={onEdit}
              onOpenCard={openCard}
              onPreviewColor={previews.setColor}
              onPreviewHighlight={previews.setHighlight}
              onPreviewText={previews.setText}
            />
          )}
          <OpeningStatus open={phase === 'opening'} title={openingTitle(progress, waiting)} />
          {phase === 'skeleton' && (
            <p className="style-wait-note" role="status" data-open={isWaitNoted}>
              {isWaitNoted && 'Wait until the agent is done'}
            </p>
          )}
        </div>
        {!isClassic && !isLocked && !pack && (
          <StyleDock open={isEditable ? card : null} onClose={() => navigation.setCard(null)} bar={barIn('floating')}>
            {card && cardOf(card)}
          </StyleDock>
        )}
      </div>
    </RelationsContext>
  )
}
