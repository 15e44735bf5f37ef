import './playground.css'

/** The window for trying out setups and agent flows. It has nothing to show yet. */
export const PlaygroundApp = () => (
  <main className="playground">The playground opens here once there is something to try.</main>
)
