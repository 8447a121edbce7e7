type Handler = () => boolean | null | undefined;

/** People hardly ever go back further, and what came before the app stays within reach in the browser's history. */
const MOST_STEPS = 20;

const stepNow = (): number => window.history.state?.step ?? 0;

/** The newest handler comes first. */
let handlers: Handler[] = [];
let step = stepNow();
let hasStayed = false;
let isLeaving = false;

function addStep() {
  step += 1;
  window.history.pushState({ step }, '');
}

/** Browsers skip steps of the history that no tap has made. So each tap adds one, for a press of Back to take. */
function onTap() {
  hasStayed = false;
  // A browser may have kept the whole page while its user was elsewhere, and brought it back at its first step.
  step = stepNow();
  if (handlers.length === 0 || step === MOST_STEPS) return;
  if (step === 0) addStep(); // for the press of Back that stays in the app
  addStep();
}

function follow() {
  const last = step;
  step = stepNow();
  if (step >= last) return;
  isLeaving = false;
  if (handlers.some((handler) => handler()) && !isLeaving) return;
  // A page can't ask whether its user means to leave, so only a second press of Back leaves. If only a list or dialog
  // has waited for Back, and has closed since, the first press does.
  if (hasStayed || handlers.length === 0) {
    window.history.go(-step - 1);
    // The step that comes into view may belong to the same page: its event is no further press.
    step = 0;
  }
  hasStayed = true;
}

window.addEventListener('click', onTap, true);
// Enter also opens tabs and sends searches, without a click.
window.addEventListener('keydown', ({ key, repeat }) => key === 'Enter' && !repeat && onTap(), true);
window.addEventListener('popstate', follow);

/** Lets a browser's Back do what the phone's does. The bundler puts it in the place of an empty `BackHandler`. */
const BackHandler = {
  addEventListener(_: 'hardwareBackPress', handler: Handler) {
    handlers = [handler, ...handlers];
    return {
      remove: () => {
        handlers = handlers.filter((one) => one !== handler);
      },
    };
  },
  exitApp() {
    isLeaving = true;
  },
};
export default BackHandler;
