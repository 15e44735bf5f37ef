/*
 * Lists the added servers and, below them, either the row that opens the form or the form itself.
 * Rows and form share one `run` from `useHostState`, so an error from either appears at the top of
 * the group.
 */
import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus'
import { useState } from 'react'
import type { UserServer, UserServerRequest } from 'renderer/bridge'
import { Group, GroupError, LinkRow, Row } from '../parts/SettingsParts'
import { useHostState } from '../parts/useHostState'
import { AddServerForm } from './AddServerForm'
import { ServerRow } from './ServerRow'
import './connectors.css'

interface Properties {
  readonly invoke: (request: UserServerRequest) => Promise<readonly UserServer[]>
}

/**
 * Changes nothing; it is sent once, when the section appears.
 */
const list: UserServerRequest = { op: 'list' }

/** The tool servers that the person added for the agent. */
export function ConnectorsSection({ invoke }: Properties) {
  // `servers` is undefined until the first answer, so the note about having none doesn't flash
  // while loading. Each successful request replaces the whole list.
  const { state: servers, error, run } = useHostState(invoke, list)
  // Closing unmounts the form, and its draft goes with it.
  const [isAdding, setAdding] = useState(false)
  return (
    <Group>
      <GroupError text={error} />
      {servers?.length === 0 && !isAdding && <Row title="No MCP servers yet." />}
      {servers?.map((server) => (
        <ServerRow key={server.id} server={server} run={run} />
      ))}
      {isAdding ? (
        <AddServerForm run={run} onCancel={() => setAdding(false)} />
      ) : (
        <LinkRow
          title={
            <>
              <PlusIcon size={14} weight="bold" />
              Add server
            </>
          }
          onClick={() => setAdding(true)}
        />
      )}
    </Group>
  )
}
