import { wait } from './clock.mjs';

/** The actions of a customer on the phone. An element must be visible before it can be pressed. */
export function createHands({
  platform,
  views,
  webPages,
  fingers,
  keyboard,
  screenReader,
  system,
  provider,
  requests,
  reports,
  control,
  readCustomer,
  countUnanswered,
}) {
  /** The number of answers that the local shop holds back. */
  let held = 0;

  /** Waits until the app is idle and `isSo` is true. Android may take 30 seconds to notice a dead connection. */
  async function rest(isSo, complaint) {
    let rested = 0;
    for (let time = 0; time < 45_000 && rested < 500; time += 100) {
      await wait(100);
      rested = isSo() && countUnanswered() <= held ? rested + 100 : 0;
    }
    if (rested < 500) throw new Error(`${complaint}: ${views.texts().slice(-300)}`);
  }

  /** Waits until a view with this name is there. If `isExpected` is false, waits until it is gone. */
  async function find(name, isExpected = true) {
    const expected = isExpected ? 'is missing' : 'is still there';
    await rest(() => Boolean(views.find(name)) === isExpected, `"${name}" ${expected}`);
    return views.find(name);
  }

  async function findAccessible(name, isExpected = true) {
    const find = () => screenReader.findStop(name);
    const expected = isExpected ? 'is out of reach' : 'can be reached';
    await rest(() => Boolean(find()) === isExpected, `"${name}" ${expected}`);
    return find();
  }

  async function seePage() {
    await rest(() => webPages.find(), 'The app shows no web page');
    return webPages.find();
  }

  return {
    platform,
    /** Waits until this view has appeared, even if it soon disappears again, such as a toast. */
    async see(name) {
      let isSeen = false;
      await rest(() => (isSeen ||= Boolean(views.find(name))), `"${name}" is missing`);
    },
    seeNoMore: (name) => find(name, false),
    read: async (name) => views.read(await find(name)),
    press: async (name) => views.press(await find(name)),
    type: async (name, text) => keyboard.type(await find(name), text),
    focus: async (name) => keyboard.focus(await find(name)),
    /** Waits until the keyboard is open, and covers no part of this view. */
    async seeAboveKeyboard(name) {
      const view = await find(name);
      await rest(() => keyboard.isBelow(view), `The keyboard covers "${name}", or is closed`);
    },
    drag: async (name, movement) => fingers.drag(await find(name), movement),
    pinch: async (name, scale) => fingers.pinch(await find(name), scale),
    /**
     * Sends the events of the payment provider's native card field. The app gets only these values, not the
     * card's number.
     */
    async typeCard(name, lastDigits) {
      const field = await find(name);
      const states = { validNumber: 'Valid', validCVC: 'Valid', validExpiryDate: 'Valid' };
      const card = { ...states, brand: 'Visa', last4: lastDigits, expiryMonth: 12, expiryYear: 49 };
      provider.typeCard(lastDigits);
      views.send(field, 'topFocusChange', { focusedField: 'CardNumber' });
      views.send(field, 'topCardChange', { card });
      views.send(field, 'topFocusChange', { focusedField: null });
    },
    /** Finds an element with the screen reader, by its role, name and value. */
    findAccessible,
    async pressAccessible(name) {
      const { view } = await findAccessible(name);
      screenReader.forget();
      views.press(view);
    },
    /** Expects that the screen reader has announced this exactly once since the last `pressAccessible`. */
    async expectAnnouncement(message) {
      await rest(() => screenReader.count(message) > 0, `"${message}" is not said`);
      const times = screenReader.count(message);
      if (times > 1) throw new Error(`"${message}" is said ${times} times`);
    },
    /** The local shop holds back its next answer to this operation until `release`. */
    async hold(operation) {
      await control('next-answers', { operation, held: 'answer' });
      held = 1;
    },
    async release() {
      held = 0;
      await control('release', {});
    },
    /** Answers the system's permission dialog. */
    async answer(permission, isAllowed) {
      await rest(() => system.isAsking(permission), `"${permission}" is not asked for`);
      system.answer(isAllowed);
    },
    /** Expects that the app has opened a URL that contains `part`. */
    seeOpened: (part) =>
      rest(() => system.opened.some((address) => address.includes(part)), `"${part}" never opens`),
    /** Follows a link in the web page that the app shows. */
    followInPage: async (text) => webPages.press(await seePage(), text),
    beBusy: webPages.beBusy,
    /** The web page itself opens a URL, such as one of another app. */
    openFromPage: async (url) => webPages.follow(await seePage(), url),
    /** The same for a new window. */
    openWindowFromPage: async (url) => webPages.followIntoWindow(await seePage(), url),
    /** Sends a message from the web page to the app, as the page's card fields do. */
    async postFromPage(type, values) {
      const page = await seePage();
      if (!page.html.includes(`'${type}'`)) throw new Error(`The page never sends "${type}"`);
      webPages.post(page, JSON.stringify({ type, data: JSON.stringify(values) }));
    },
    /** The system ends the process of the web page. */
    async endPage() {
      await seePage();
      webPages.end();
    },
    /** What the customer will do on the next page of the bank, Klarna or Alipay. */
    planPayment: provider.planVisit,
    /** Expects that monitoring, analytics or a crash report has received this text. */
    seeReported: (text) => rest(() => reports.find(text), `Monitoring hears nothing of "${text}"`),
    /** Expects that the customer has placed so many orders since the start. */
    async expectOrders(number) {
      const { orders } = await readCustomer();
      if (orders.length !== number) throw new Error(`The shop has ${orders.length} orders`);
    },
    answerNext: (answer) => control('next-answers', answer),
    connect(isOn) {
      system.connect(isOn);
      if (!isOn) requests.loseNetwork();
    },
    /**
     * The phone changes from Wi-Fi to mobile while the app is open, and is never offline. Android keeps the Wi-Fi for
     * another 30 seconds (`ConnectivityService.java`), so it doesn't end the connections there.
     */
    leaveWifi() {
      requests.leaveNetwork();
      system.connect(true);
    },
    breakNext: requests.breakNext,
    changeNetwork: system.changeNetwork,
    /** Removes the app that opens such URLs. */
    uninstall: system.uninstall,
    followLink: system.openLink,
    /** Scrolls until a view with this name is there. */
    scrollTo: (name) =>
      rest(
        () => Boolean(views.find(name)) || views.scrollToEnd(),
        `No scrolling leads to "${name}"`,
      ),
    tapNotification: (uri) => system.tapNotification({ uri, source: 'Braze' }),
    goBack: system.goBack,
    speak: system.speak,
  };
}
