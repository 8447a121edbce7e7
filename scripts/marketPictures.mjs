// Pictures of marketplaces, vehicles and property: one emoji, or two of which the second stands small in the corner.
// After a change: npm run thumbnails.

/** By the ground of the picture, as all tables here, then by the name of its file. */
export const VERTICAL_PHOTOS = {
  mint: { shop: '🛍️' },
  lilac: { 'second-hand': '👕 👢' },
  cream: { eats: '🍔' },
  sky: { motors: '🚗' },
  stone: { property: '🏡', build: '🧱 🔨' },
  rose: { health: '💊 🩺' },
};

/** Marketplaces without a ground, to stand on any colour. */
export const VERTICAL_ART = {
  none: { shop: '🛍️ 🧺', market: '👕 👢', eats: '🍔 🥤', motors: '🚗 🔑', property: '🏡 🌳' },
};

export const MOTORS_PHOTOS = {
  cream: { 'motors-discovery-heavy-equipment': '🏗️ 🚜' },
  sky: { 'motors-discovery-motorcycle': '🏍️', 'motors-discovery-other-vehicles': '🚤 🚛' },
  mint: { 'motors-discovery-tricycle': '🛺' },
};

export const PROPERTY_VISUALS = {
  mint: {
    land: '🏞️',
    'residential-plot': '🏞️ 🏠',
    'agricultural-land': '🌾 🚜',
    'commercial-land': '🏞️ 🏢',
    'photo-land': '🏞️ 📷',
    'location-gps': '📍 🛰️',
    'location-manual': '🗺️ ✍🏾',
  },
  sky: {
    house: '🏠',
    apartment: '🏢 🔑',
    'commercial-building': '🏬',
    estate: '🏘️',
    'development-unit': '🏢 🚪',
    'stage-ready': '🏠 ✅',
    'photo-exterior': '🏡 📷',
    'photo-interior': '🛋️ 📷',
  },
  cream: {
    development: '🏗️',
    'investment-property': '🏢 📈',
    'stage-starting': '🧱 📐',
    'stage-building': '🏗️ 🧱',
    'home-projects': '🏗️ 📋',
    'home-money': '🏠 🪙',
    'role-developer': '👷🏾 🏗️',
  },
  lilac: {
    'home-list': '🏠 📋',
    'home-add': '🏠 ➕',
    'home-visits': '🏠 📅',
    'home-offers': '🏠 💬',
    'home-sales': '🏠 🤝',
    'home-buyers': '🧑🏾‍🤝‍🧑🏾 🏠',
    'role-agent': '🧑🏾‍💼 🔑',
  },
  rose: { 'promo-share': '📱 💌', 'promo-ad': '📣 🏠' },
  stone: {
    'paper-title': '📜 🏠',
    'paper-certificate-of-customary-ownership': '📜 🌾',
    'paper-lease-agreement-head-lease': '📜 🔑',
    'paper-authority-letter': '✉️ 🖋️',
    'paper-sale-agreement': '📝 🤝',
    'paper-survey-report': '📄 📐',
    'paper-deed-plan': '🗺️ 📐',
    'paper-transfer-evidence': '📄 ✅',
  },
};
