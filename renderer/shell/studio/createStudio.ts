/*
 * Builds the parts of the main window and wires them together. Two watched values lie beneath: the
 * snapshot of the host's state, which Workspace gets to work on, and the choice of a model. A part
 * gets the ones it needs through its constructor, so the order of creation follows those needs.
 * What has to react to a new state is subscribed here with follow, which keeps such links between
 * the parts in one place.
 */
import type { Snapshot } from 'renderer/bridge'
import { KeptEdits, SessionSaving } from 'renderer/editor'
import { Conversation } from './Conversation'
import { DesignNotices } from './DesignNotices'
import { DesignSubmissions } from './DesignSubmissions'
import { Experiments } from './Experiments'
import { Library } from './Library'
import { followSnapshot, noModelChosen } from './modelChoice'
import { Navigation } from './Navigation'
import { Opening } from './Opening'
import { PassingNotice } from './PassingNotice'
import { Requests } from './Requests'
import { StartComposer } from './StartComposer'
import { StoredSwitch } from './StoredSwitch'
import { Tabs } from './Tabs'
import { UnsentTexts } from './UnsentTexts'
import { Watched } from './Watched'
import { Workspace } from './Workspace'

export type Studio = ReturnType<typeof createStudio>

/** The main window's state and what can be done with it, without a view. Each part knows only those that it needs. */
export function createStudio() {
  const snapshot = new Watched<Snapshot | null>(null)
  const model = new Watched(noModelChosen)
  // Read at the time of a call, because the key is still empty here and changes with later
  // snapshots and picks.
  const modelKey = () => model.current.key
  const requests = new Requests()
  const navigation = new Navigation()
  const texts = new UnsentTexts()
  const submissions = new DesignSubmissions()
  const workspace = new Workspace(snapshot, navigation)
  // Methods such as requests.forget and saving.saveSoon are handed over bare, here and below, so
  // they must work without their object before the dot.
  const saving = new SessionSaving(workspace, submissions, requests.forget)
  const keptEdits = new KeptEdits(workspace.sessions, saving.saveSoon)
  workspace.sessionsVersion.follow(keptEdits.clear)
  const notices = new DesignNotices(requests, workspace)
  const opening = new Opening(requests, navigation, texts, workspace, submissions, saving, notices)
  snapshot.follow(opening.leaveDeleted)
  const tabs = new Tabs(requests, workspace, saving)
  const conversation = new Conversation(requests, workspace, submissions, texts, saving, modelKey)
  snapshot.follow(conversation.followQuestions)
  submissions.designIds.follow(conversation.followQuestions)
  const start = new StartComposer(requests, navigation, texts, workspace, submissions, opening, modelKey)
  // The null that the snapshot starts with is passed over. When nothing has changed,
  // followSnapshot gives back the same object, so the choice keeps its identity.
  snapshot.follow(() => snapshot.current && model.set(followSnapshot(model.current, snapshot.current)))
  snapshot.follow(start.followSeed)
  const library = new Library(requests, workspace, saving)
  snapshot.follow(() => library.followFiles(snapshot.current))
  navigation.view.follow(library.endSelection)
  return {
    snapshot,
    model,
    experiments: new Experiments(requests),
    ideasHidden: new StoredSwitch('brisel.ideasHidden', { on: '1', off: '0' }, false),
    editorTopBar: new StoredSwitch('brisel.debug.editorTopBar', { on: 'on', off: 'off' }, true),
    /** Settings asked to see the welcome again. */
    replaysWelcome: new Watched(false),
    /** The agent that the person wants to connect in Settings. */
    agentToConnect: new Watched<string | null>(null),
    /** Where an export went. */
    exported: new PassingNotice<string>(),
    requests,
    navigation,
    texts,
    submissions,
    workspace,
    saving,
    keptEdits,
    notices,
    opening,
    tabs,
    conversation,
    start,
    library,
  }
}
