/*
 * Answers what a person does in a design's conversation: sending and stopping, approving, choosing
 * a mode or style, and replying to the agent's cards. The handlers make their changes in the draft
 * of `host.change`, where functions from `agent/conversation` work out the new design record.
 * `send` alone prepares something beforehand, reading files ahead of the change. Settings are
 * touched in one case, a permission that is to hold for good.
 */
import {
  answerPermission,
  answerQuestions,
  answerStyleCard,
  approve,
  chooseMode,
  chooseStyle,
  receive,
  stopTurn,
} from '../agent/conversation'
import { readAhead } from '../agent/readAhead'
import { openDesignToEdit } from '../exchange/designToEdit'
import { folderPictures, withPictures } from '../exchange/folderPictures'
import { Refusal } from '../Refusal'
import { offeredModels } from '../snapshot/models'
import { changeDesign } from '../store/changes'
import { required } from './designs'
import type { Handlers } from './Handlers'

type ConversationChannels =
  | 'send'
  | 'stop'
  | 'approveCheckpoint'
  | 'setDesignMode'
  | 'setDesignBrand'
  | 'answerQuestionnaire'
  | 'answerPermission'
  | 'answerStyleQuestions'

/** The agent goes to work by itself on whatever turn these leave in the design's record. */
export const conversationChannels: Handlers<ConversationChannels> = {
  send: async ({ id, tabId, text, modelKey, attachments = [] }, { host }) => {
    const known = host.store.records.designs.get(id)
    // Runs before the change on the record as it is now. An unknown id is passed over here and
    // left to `draft.design` inside the change.
    if (known) await readAhead(host.store, known, { tabId, text, attachments })
    const pictures = known && (await folderPictures(host, known, tabId ?? known.workingTabId))
    await host.change(async (draft) => {
      // Just a check: the trimmed text is dropped, and the message goes on as it was typed.
      required(text, 'Write a message first.')
      const { account, connections } = draft.settings
      // Checked against the settings in the draft, since a model may have gone since the window
      // last listed it.
      if (!offeredModels(account, connections).some(({ key }) => key === modelKey))
        throw new Refusal('This agent is not connected. Choose another one.')
      // Scenarios serve one message: they are taken and the list is emptied. This comes after the
      // checks above, so a refused message leaves them for the next.
      const { scenarios } = host.agent
      host.agent.scenarios = []
      const { attachments: before, ...record } = draft.design(id)
      const said = { ...record, attachments: pictures ? withPictures(before, pictures) : before }
      const [design, workingTabId] = await openDesignToEdit(host, said, { tabId, attachments })
      // The callback ignores the record it could be given, because `design` already carries the
      // added pictures and what `openDesignToEdit` did.
      changeDesign(draft, id, () =>
        receive(design, { text, modelKey, attachments, tabId: workingTabId, scenarios }, draft, host.store),
      )
    })
  },

  // `void` keeps the changed record out of the answer, as in the handlers below.
  stop: ({ id }, { host }) => host.change((draft) => void changeDesign(draft, id, stopTurn)),

  approveCheckpoint: ({ id, tabId, note }, { host }) =>
    host.change(
      (draft) => void changeDesign(draft, id, (design) => approve(design, tabId ?? design.workingTabId, note)),
    ),

  setDesignMode: ({ id, mode }, { host }) =>
    host.change((draft) => void changeDesign(draft, id, (design) => chooseMode(design, mode))),

  setDesignBrand: ({ id, tabId, brandId }, { host }) =>
    host.change((draft) => {
      // Without a brand id the style is undefined, which takes the choice back.
      const style = brandId ? draft.style(brandId) : undefined
      changeDesign(draft, id, (design) => chooseStyle(design, tabId ?? design.workingTabId, style))
    }),

  answerQuestionnaire: ({ id, questionnaireId, answers, skipped }, { host }) =>
    host.change(
      (draft) =>
        void changeDesign(draft, id, (design) =>
          answerQuestions(design, { questionnaireId, answers: skipped ? {} : answers }, draft, host.store),
        ),
    ),

  answerPermission: ({ id, card, outcome }, { host }) =>
    host.change((draft) => {
      // The card has to be looked up before it is answered. With 'always', the tool is also marked
      // in the settings of its server, which reach beyond this design.
      const request = draft.design(id).permissions.find((permission) => permission.id === card)
      if (request && outcome === 'always')
        draft.changeSettings({
          userServers: draft.settings.userServers.map((server) =>
            server.name === request.server
              ? { ...server, tools: { ...server.tools, [request.tool]: 'always' } }
              : server,
          ),
        })
      changeDesign(draft, id, (design) => answerPermission(design, card, outcome))
    }),

  answerStyleQuestions: ({ id, cardId, answers }, { host }) =>
    host.change((draft) => void changeDesign(draft, id, (design) => answerStyleCard(design, cardId, answers, draft))),
}
