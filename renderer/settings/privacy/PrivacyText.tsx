import './privacy-text.css'

/** The whole text, for whoever wants to know exactly. */
export const PrivacyText = () => (
  <div className="settings-group settings-prose">
    <section>
      <h3>Usage analytics</h3>
      <p>
        Usage analytics are off until you agree. If you say yes, Brisel sends which features you use, how long they take
        and what kind of errors occur to PostHog in the EU, under a random id for this computer and no account. Your IP
        address is not kept. Never sent are your prompts, chats, files, design content or names, styles, URLs or error
        messages.
      </p>
      <p>
        The switch is one answer for the whole computer. Turning it off also stops Brisel's usage reports to Zelvan from
        other AI tools that use Brisel, for work they start from then on, but a <code>ZELVAN_TELEMETRY</code> or{' '}
        <code>DO_NOT_TRACK</code> setting in a tool's own environment still wins. The chats in this app send no usage
        reports to Zelvan either way.
      </p>
    </section>
    <section>
      <h3>Error reports</h3>
      <p>
        Error reports (crashes and failed operations) are sent to Zelvan by default, so that they can be fixed. To turn
        them off, set <code>DO_NOT_TRACK=1</code> or <code>ZELVAN_ERROR_REPORTING=off</code> in the environment that
        Brisel starts in.
      </p>
    </section>
    <section>
      <h3>When a change applies</h3>
      <p>
        A change applies at once, with two exceptions. A design or chat that is already open, here or in another Brisel
        client, keeps the choices it started with until it has been closed for five minutes. So does any work with the
        AI agents from a chat that another client started.
      </p>
    </section>
    <section>
      <h3>Your chats</h3>
      <p>
        Your chats run on the account you connect. With Claude or ChatGPT, your messages, attached files and design
        previews go to Anthropic or OpenAI. With Brisel (an experiment) they go to the Brisel AI Gateway.
      </p>
      <p>
        For Brisel and for generated images and media, that service passes your request and its files to the model that
        handles it.
      </p>
    </section>
    <section>
      <h3>Your files</h3>
      <p>Your design files and conversation history are stored locally.</p>
    </section>
  </div>
)
