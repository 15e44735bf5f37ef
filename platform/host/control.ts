/*
 * Lets checks drive the host from outside: one command comes in, the switch carries it out, and
 * its promise settles when that is done. Some commands write settings through `host.change`, as
 * the host's own channels do; others set up how the agent, the gateway, saving or the file chooser
 * will behave next. Bringing a newer revision takes the longest way, as it runs a step of the
 * agent and then stores the result in the design.
 */
import type { FaultOrder } from 'platform/gateway'
import type { ConnectionPhase, PackSheet, SetupChoice } from 'renderer/bridge'
import { performStep } from './agent/performStep'
import { putConnection, samplePerson } from './channels/account'
import type { Host } from './Host'
import { cleanUp } from './life/cleanUp'
import { Refusal } from './Refusal'
import type { SaveMode } from './SaveGate'
import { tabOf } from './snapshot/designViews'
import { changeDesign } from './store/changes'
import { found } from './store/Draft'

type Control =
  | { readonly do: 'close' | 'freshStart' | 'step' | 'cleanUp' | 'log' }
  | { readonly do: 'openDesign'; readonly id: string }
  | { readonly do: 'chooseSetup'; readonly choice: SetupChoice }
  | { readonly do: 'revision'; readonly id: string; readonly tabId: string }
  | { readonly do: 'packSheet'; readonly sheet: PackSheet }
  | { readonly do: 'appUpdate'; readonly name: string }
  | { readonly do: 'account'; readonly state: keyof typeof accountStates }
  | { readonly do: 'provider'; readonly provider: string; readonly phase: ConnectionPhase; readonly detail: string }
  | { readonly do: 'scenario'; readonly names: readonly string[] }
  | { readonly do: 'save'; readonly mode: SaveMode }
  | { readonly do: 'files'; readonly paths: readonly string[] }
  | ({ readonly do: 'gateway' } & FaultOrder)

/**
 * The undefined fields are written out on purpose: spread over an account, they overwrite the
 * former email and name, which leaving them out would not.
 */
const signedOut = { signedIn: false, checked: true, credits: null, email: undefined, name: undefined }

/**
 * Each state is laid over the account as it is, so fields it doesn't mention stay. `outOfCredits`
 * changes the credits alone, and whoever was signed in remains so.
 */
const accountStates = {
  signedIn: { signedIn: true, checked: true, pending: false, ...samplePerson },
  timedOut: { ...signedOut, pending: false, error: 'login timed out' },
  unreachable: { ...signedOut, pending: false, error: 'The account service can’t be reached.' },
  outOfCredits: { credits: 0 },
  signedOut,
} as const

/** What checks may ask of the host. Answered when it is done. */
export async function control(host: Host, value: unknown): Promise<unknown> {
  // The cast checks nothing at run time; a `do` that no case knows ends in the refusal at the
  // bottom.
  const command = value as Control
  switch (command.do) {
    case 'close': {
      // Asked for before the window is told, so that a quick answer finds somebody waiting. The
      // window answers through `closeAfterSave`.
      const outcome = host.closing.outcome()
      if (!host.tell({ name: 'saveBeforeClose' })) throw new Refusal('No window listens.')
      // Null stands for no error, as JSON would drop an undefined field.
      return { error: (await outcome) ?? null }
    }
    case 'openDesign':
      return host.openInWindow(command.id)
    case 'chooseSetup':
      return host.chooseInWindow(command.choice)
    case 'revision':
      return storeNewerRevision(host, command.id, command.tabId)
    case 'packSheet':
      return host.change((draft) => {
        // A sheet with the same id is replaced and moves to the end: `a, b` with a new `a` becomes
        // `b, a`.
        const others = draft.settings.packSheets.filter(({ id }) => id !== command.sheet.id)
        draft.changeSettings({ packSheets: [...others, command.sheet] })
      })
    case 'appUpdate':
      return host.change((draft) => draft.changeSettings({ appUpdate: { name: command.name } }))
    case 'freshStart':
      return host.change((draft) =>
        draft.changeSettings({
          freshStart: { notice: 'Your earlier workspace holds 3 designs and 1 style.', canDismiss: true },
        }),
      )
    case 'account':
      return host.change((draft) =>
        draft.changeSettings({ account: { ...draft.settings.account, ...accountStates[command.state] } }),
      )
    case 'provider':
      return host.change((draft) =>
        putConnection(draft, command.provider, { phase: command.phase, detail: command.detail }),
      )
    case 'scenario':
      host.agent.scenarios = command.names
      return
    case 'step':
      return host.agent.step()
    case 'cleanUp':
      return cleanUp(host.store)
    case 'save':
      return host.saveGate.set(command.mode)
    case 'files':
      return host.answerNextChooser(command.paths)
    case 'gateway':
      return host.gateway.faults.set(command)
    case 'log':
      return host.log.all()
    default:
      throw new Refusal(`There is no control ${JSON.stringify(value)}.`)
  }
}

/** The agent brings a newer version of a tab, whatever the person's editor holds. */
async function storeNewerRevision(host: Host, id: string, tabId: string): Promise<void> {
  // The step is worked out first, from the design as it was read, and yields a function. Only that
  // function runs within `host.change`, on the design as it stands by then, so what was stored
  // meanwhile is the basis.
  const { store } = host
  const design = found(store.records.designs.get(id), 'design')
  if (!tabOf(design, tabId).plan) throw new Refusal('The agent made nothing in this tab.')
  // A turn made up for this step alone; it is never stored.
  const turn = { id: '', tabId, script: [] }
  const change = await performStep(
    { do: 'carryOut', message: 'Make the headline smaller.' },
    { design: { ...design, turn }, store },
  )
  await host.change((draft) =>
    changeDesign(draft, id, (latest) => {
      // The step's change is given a design whose last message is an empty one from the assistant,
      // for this tab.
      const messages = [...latest.messages, { role: 'assistant', content: '', tabId } as const]
      // Order matters: the design's own turn is put back over the made-up one after the change is
      // spread, so a turn under way isn't lost.
      return { ...change({ ...latest, messages, turn }, draft), turn: latest.turn, workingTabId: tabId }
    }),
  )
}
