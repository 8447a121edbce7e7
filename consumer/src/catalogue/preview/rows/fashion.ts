/*
 * Holds clothing categories as one top-level branch, split by wearer, by use and by condition, so
 * similar goods occur in more than one group. What keeps them apart is the whole id, prefix
 * included, as the same ending can return under another group. Names are written mainly where an
 * id has lost an apostrophe or a hyphen that belongs to the word.
 */
import type { CategoryBranch } from '../CategoryBranch';

/**
 * Compare whole ids, never just the part after the dashes: 'mens-clothing--jeans' and
 * 'womens-clothing--jeans' are two categories with the same ending. School uniforms also occur
 * twice, as the single category 'childrens-clothing--school-uniforms' and as the group
 * 'fashion-clothing--school-uniforms'. The ids that start with 'school-uniforms--' belong to the
 * group, which only the nesting shows. When adding an entry, give it an id that is used nowhere
 * else in the catalogue, or the preview test for repeated ids fails. The root is labelled
 * "Fashion" though its id is 'fashion-clothing', so do not derive one from the other.
 */
export const FASHION_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: 'fashion-clothing',
    name: 'Fashion',
    categories: [
      {
        id: 'fashion-clothing--mens-clothing',
        name: "Men's Clothing",
        categories: [
          'mens-clothing--shirts',
          ['mens-clothing--t-shirts-and-polos', 'T-Shirts & Polos'],
          'mens-clothing--trousers-and-pants',
          'mens-clothing--jeans',
          'mens-clothing--shorts',
          'mens-clothing--suits',
          'mens-clothing--jackets-and-coats',
          'mens-clothing--hoodies-and-sweatshirts',
          'mens-clothing--sweaters-and-knitwear',
          'mens-clothing--kanzus',
        ],
      },
      {
        id: 'fashion-clothing--womens-clothing',
        name: "Women's Clothing",
        categories: [
          'womens-clothing--blouses-and-shirts',
          ['womens-clothing--tops-and-t-shirts', 'Tops & T-Shirts'],
          'womens-clothing--dresses-and-gowns',
          'womens-clothing--skirts',
          'womens-clothing--trousers-and-pants',
          'womens-clothing--jeans',
          'womens-clothing--jackets-and-coats',
          'womens-clothing--gomesis',
          'womens-clothing--sweaters-and-knitwear',
          'womens-clothing--hijabs-and-abayas',
          'womens-clothing--jumpsuits',
        ],
      },
      {
        id: 'fashion-clothing--childrens-clothing',
        name: "Children's Clothing",
        categories: [
          'childrens-clothing--baby-clothes',
          ['childrens-clothing--boys-clothes', "Boys' Clothes"],
          ['childrens-clothing--girls-clothes', "Girls' Clothes"],
          'childrens-clothing--school-uniforms',
        ],
      },
      {
        id: 'fashion-clothing--fabrics-and-tailoring-supplies',
        categories: [
          'fabrics-and-tailoring-supplies--kitenge-and-prints',
          'fabrics-and-tailoring-supplies--plain-fabrics',
          ['fabrics-and-tailoring-supplies--threads-needles-and-buttons', 'Threads, Needles & Buttons'],
          'fabrics-and-tailoring-supplies--lace-and-trimmings',
        ],
      },
      {
        id: 'fashion-clothing--workwear-and-uniforms',
        categories: [
          'workwear-and-uniforms--overalls',
          'workwear-and-uniforms--medical-scrubs-and-coats',
          'workwear-and-uniforms--security-uniforms',
          'workwear-and-uniforms--chef-and-hotel-uniforms',
        ],
      },
      {
        id: 'fashion-clothing--underwear-sleepwear',
        name: 'Underwear & Sleepwear',
        categories: [
          ['underwear-sleepwear--mens-underwear', "Men's Underwear"],
          'underwear-sleepwear--bras-and-lingerie',
          'underwear-sleepwear--socks-and-stockings',
          'underwear-sleepwear--nightwear',
        ],
      },
      {
        id: 'fashion-clothing--school-uniforms',
        categories: [
          'school-uniforms--school-shirts-and-blouses',
          'school-uniforms--school-skirts-and-trousers',
          'school-uniforms--school-sweaters',
          'school-uniforms--school-ties-and-badges',
        ],
      },
      'fashion-clothing--traditional-wear',
      {
        id: 'fashion-clothing--wedding-dresses-and-bridal-wear',
        categories: [
          'wedding-dresses-and-bridal-wear--wedding-gowns',
          ['wedding-dresses-and-bridal-wear--bridesmaids-dresses', "Bridesmaids' Dresses"],
          'wedding-dresses-and-bridal-wear--changing-dresses',
        ],
      },
      {
        id: 'fashion-clothing--second-hand-clothes',
        name: 'Second-Hand Clothes',
        categories: [
          ['second-hand-clothes--second-hand-mens-clothes', "Second-Hand Men's Clothes"],
          ['second-hand-clothes--second-hand-womens-clothes', "Second-Hand Women's Clothes"],
          ['second-hand-clothes--second-hand-childrens-clothes', "Second-Hand Children's Clothes"],
          ['second-hand-clothes--clothes-in-bales', 'Clothes in Bales'],
        ],
      },
      { id: 'fashion-clothing--sportswear', categories: ['sportswear--tracksuits', 'sportswear--gym-wear'] },
      'fashion-clothing--swimwear',
      {
        id: 'fashion-clothing--hats-scarves-and-gloves',
        name: 'Hats, Scarves & Gloves',
        categories: ['hats-scarves-and-gloves--caps-and-hats', 'hats-scarves-and-gloves--scarves-and-shawls'],
      },
    ],
  },
];
