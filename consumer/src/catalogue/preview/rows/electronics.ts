/*
 * Holds the consumer electronics categories as one top-level branch with up to two levels below
 * it. The root has no written name, while many entries below it do, mostly because of
 * abbreviations such as TV, CCTV and DVD whose capitals a lower-case id cannot show. A group's
 * children stand in its own list, and that list, not the wording of the ids, places them.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * The group 'tv-accessories' breaks the usual pattern: it lies below electronics, but its id has
 * no 'electronics--' prefix. Code that guessed parents or depth from the text of an id would take
 * it for a topmost category, so use the parent given by the nesting. All the CCTV entries are
 * pairs, since their names hold capitals, brackets or a degree sign that the ids leave out, as in
 * 'video-systems--ptz-and-360-security-cameras'.
 */
export const ELECTRONICS_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'electronics',
    categories: [
      {
        id: 'electronics--televisions',
        categories: [
          ['televisions--smart-tvs', 'Smart TVs'],
          ['televisions--digital-tvs', 'Digital TVs'],
          ['televisions--large-screen-tvs', 'Large-Screen TVs'],
          ['televisions--refurbished-tvs', 'Refurbished TVs'],
        ],
      },
      {
        id: 'tv-accessories',
        name: 'TV Accessories',
        categories: [
          'tv-accessories--wall-mounts',
          'tv-accessories--remote-controls',
          'tv-accessories--aerials',
          'tv-accessories--streaming-devices',
        ],
      },
      {
        id: 'electronics--audio-and-speakers',
        categories: [
          'audio-and-speakers--home-theatres',
          'audio-and-speakers--bluetooth-speakers',
          'audio-and-speakers--sound-bars',
          'audio-and-speakers--public-address-systems',
          'audio-and-speakers--microphones',
          'audio-and-speakers--amplifiers-and-mixers',
        ],
      },
      'electronics--headphones',
      'electronics--radios',
      {
        id: 'electronics--cameras-and-photography',
        categories: [
          'cameras-and-photography--digital-cameras',
          'cameras-and-photography--video-cameras',
          'cameras-and-photography--lenses-and-tripods',
          'cameras-and-photography--lighting-and-studio',
          'cameras-and-photography--camera-bags-and-batteries',
        ],
      },
      {
        id: 'electronics--video-systems',
        name: 'CCTV & Video Systems',
        categories: [
          ['video-systems--4-channel-cctv-kits', '4-Channel CCTV Kits'],
          ['video-systems--8-channel-cctv-kits', '8-Channel CCTV Kits'],
          ['video-systems--basic-cctv-cameras', 'Basic CCTV Cameras'],
          ['video-systems--digital-video-recorders-dvrs', 'Digital Video Recorders (DVRs)'],
          ['video-systems--hd-indoor-and-outdoor-cctv-cameras', 'HD Indoor & Outdoor CCTV Cameras'],
          ['video-systems--network-video-recorders-nvrs', 'Network Video Recorders (NVRs)'],
          ['video-systems--professional-cctv-systems', 'Professional CCTV Systems'],
          ['video-systems--ptz-and-360-security-cameras', 'PTZ & 360° Security Cameras'],
          ['video-systems--solar-powered-security-cameras', 'Solar-Powered Security Cameras'],
          ['video-systems--wi-fi-and-smart-security-cameras', 'Wi-Fi & Smart Security Cameras'],
        ],
      },
      {
        id: 'electronics--smart-home-devices',
        categories: [
          'smart-home-devices--smart-locks-and-doorbells',
          'smart-home-devices--smart-plugs-and-switches',
          'smart-home-devices--smart-speakers',
          'smart-home-devices--smart-lights',
        ],
      },
      {
        id: 'electronics--video-games-and-consoles',
        categories: [
          'video-games-and-consoles--consoles',
          'video-games-and-consoles--games',
          'video-games-and-consoles--controllers',
        ],
      },
      'electronics--decoders-and-satellite-dishes',
      {
        id: 'electronics--batteries-and-chargers',
        categories: [
          'batteries-and-chargers--disposable-batteries',
          'batteries-and-chargers--rechargeable-batteries',
          'batteries-and-chargers--battery-chargers',
        ],
      },
      ['electronics--dvd-players-and-projectors', 'DVD Players & Projectors'],
      'electronics--drones',
    ],
  },
];
