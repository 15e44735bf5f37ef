/*
 * Shows the host's first waiting pack sheet and sends the person's answer back by its id; the
 * host's next snapshot then decides what shows. The same component listens on the window for
 * dropped design and pack files and passes their paths to the host. Both kinds of request go
 * through one function that keeps the failure together with the sheet it arose on, and a failure
 * without a sheet to show it in becomes a separate error line.
 */
import { messageOf } from 'basics/words'
import { useEffect, useEffectEvent, useState } from 'react'
import { filePaths, invoke, type PackInstallPlan, type PackSheet } from 'renderer/bridge'
import { ErrorLine, FormDialog, usePushedSnapshot } from 'renderer/interface'
import { designFilePattern } from 'renderer/rules'
import { packContentsSummary } from './packContentsSummary'
import './pack-sheet.css'

/** Confirms the installation of packs, and takes the design and pack files that are dropped anywhere on the window. */
export function PackInstallSheet() {
  const { snapshot, dark, isGated } = usePushedSnapshot()
  // It belongs to the sheet that showed: the next one has nothing to do with it.
  const [failure, setFailure] = useState<{ readonly text: string; readonly sheetId?: string } | null>(null)
  // Sheets are shown one at a time, in the host's order, and none while the window is gated.
  const sheet = isGated ? undefined : snapshot?.packSheets?.[0]
  const ask = (request: () => Promise<unknown>) => {
    // Kept from before the request, because another sheet may be showing by the time it fails.
    const sheetId = sheet?.id
    // Asking again clears the earlier failure of the same sheet and leaves one that belongs
    // elsewhere.
    setFailure((before) => (before?.sheetId === sheetId ? null : before))
    request().catch((error) => setFailure({ text: messageOf(error), sheetId }))
  }
  // The listeners are added once, but this still sees the sheet of the latest drawing, so a failed
  // drop is linked to the right one.
  const open = useEffectEvent((paths: readonly string[]) => ask(() => invoke('openDroppedFiles', { paths })))
  useEffect(() => takeDroppedFiles((paths) => open(paths)), [])

  if (!sheet) return failure && <ErrorLine text={failure.text} onDismiss={() => setFailure(null)} />
  return (
    <InstallSheet
      key={sheet.id}
      sheet={failure?.sheetId === sheet.id ? { ...sheet, error: failure.text } : sheet}
      dark={dark}
      onConfirm={() => ask(() => invoke('packConfirm', { id: sheet.id }))}
      onDismiss={() => ask(() => invoke('packDismiss', { id: sheet.id }))}
    />
  )
}

/** Whether the browser would open what is dragged in place of the studio. Texts are left to the fields, and so are links over one. */
function wouldOpen(event: DragEvent): boolean {
  // During a drag the browser reveals the types but not the files themselves, so the decision
  // rests on the types.
  const types = event.dataTransfer?.types ?? []
  if (types.includes('Files')) return true
  // The composed path gives the innermost element. At the window, event.target would name the host
  // of an open shadow tree instead of the field inside it.
  const [target] = event.composedPath()
  const isField = target instanceof HTMLElement && (target.isContentEditable || target.matches('input, textarea'))
  return types.includes('text/uri-list') && !isField
}

/** Listens behind everything in the window: a composer that takes a drop has prevented its default by then. */
function takeDroppedFiles(open: (paths: readonly string[]) => void): () => void {
  const ended = new AbortController()
  const { signal } = ended
  // Preventing the default has two uses: on dragover it permits the drop, and on drop it keeps the
  // browser from opening the file.
  const takesFiles = (event: DragEvent): event is DragEvent & { readonly dataTransfer: DataTransfer } => {
    if (event.defaultPrevented || !wouldOpen(event)) return false
    event.preventDefault()
    return true
  }
  window.addEventListener('dragover', takesFiles, { signal })
  window.addEventListener(
    'drop',
    (event) => {
      if (!takesFiles(event)) return
      // Files of other kinds are ignored here, but their default was prevented already, so they
      // don't replace the page either. A file without a path on disk is left out too.
      const files = [...event.dataTransfer.files].filter(({ name }) => designFilePattern.test(name))
      const paths = filePaths(files).filter(Boolean)
      if (paths.length > 0) open(paths)
    },
    { signal },
  )
  // One abort removes both listeners.
  return () => ended.abort()
}

interface SheetProperties {
  readonly sheet: PackSheet
  readonly dark: boolean
  readonly onConfirm: () => void
  readonly onDismiss: () => void
}

/**
 * Without a plan isNews is true, so the phase has to be tested as well. While installing, the
 * submit button stays in place but disabled, and the other button reads Close, since Cancel
 * belongs to the ready phase. A pack that is unchanged gets no install button.
 */
function InstallSheet({ sheet, dark, onConfirm, onDismiss }: SheetProperties) {
  const { phase, plan, host, error } = sheet
  const isNews = plan?.outcome !== 'unchanged'
  const installing = phase === 'installing'
  const canInstall = isNews && (phase === 'ready' || installing)
  const isUpgrade = plan?.outcome === 'upgraded'
  return (
    <FormDialog
      className="pack-sheet"
      dark={dark}
      heading={headingOf(sheet)}
      onSubmit={() => phase === 'ready' && isNews && onConfirm()}
      onCancel={onDismiss}
      footer={
        <>
          <button type="button" className="button" onClick={onDismiss}>
            {phase === 'ready' && isNews ? 'Cancel' : 'Close'}
          </button>
          {canInstall && (
            <button type="submit" className="primary" disabled={installing} data-initial-focus="">
              {installing ? 'Installing…' : isUpgrade ? 'Upgrade' : 'Install'}
            </button>
          )}
        </>
      }
    >
      {plan && (
        <>
          <p className="pack-sheet-meta">
            {plan.id} · {versionText(plan)}
            {host && (
              <>
                <br />
                From {host}
              </>
            )}
          </p>
          {isNews && phase !== 'done' && (
            <ul className="pack-sheet-parts">
              {packContentsSummary(plan).map((line) => (
                <li key={line}>{line}</li>
              ))}
            </ul>
          )}
          {isNews && phase === 'ready' && (
            <p className="pack-sheet-note">Designs you make from it stay yours; you can remove the pack at any time.</p>
          )}
        </>
      )}
      {error && (
        <p className="design-action-error" role="alert">
          {error}
        </p>
      )}
    </FormDialog>
  )
}

/**
 * The plan's title replaces the name once there is a plan, except where the pack is being checked
 * or can't be installed. The phases ready and installing share the default heading.
 */
function headingOf({ phase, name, plan }: PackSheet): string {
  const title = plan?.title ?? name
  switch (phase) {
    case 'checking':
      return `Checking “${name}”…`
    case 'refused':
    case 'failed':
      return `“${name}” can’t be installed`
    case 'done':
      return `“${title}” is installed`
    default:
      return `Install “${title}”?`
  }
}

/**
 * An upgrade from 1.0 to 1.1 reads “Upgrade 1.0 → 1.1”; without a known previous version just 1.1
 * is shown.
 */
function versionText({ version, previous, outcome }: PackInstallPlan): string {
  if (outcome === 'upgraded' && previous) return `Upgrade ${previous} → ${version}`
  return outcome === 'unchanged' ? `${version} is installed already` : version
}
